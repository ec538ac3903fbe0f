global using Engine;
global using Raylib_cs;

// Both know these names; in the window they mean the engine's.
global using Font = Engine.Font;
global using Material = Engine.Material;
global using Mesh = Engine.Mesh;
global using Ray = Engine.Ray;
global using Transform = Engine.Transform;
