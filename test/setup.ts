// The renderer finds no browser here; this must come before anything else of the engine.
import '../src/engine/display/headless';
