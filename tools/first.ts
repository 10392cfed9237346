import { buildProtocol } from './protocol';

// What the other tools and the game's own code import. Whatever makes the texts needs the messages itself.
await buildProtocol();
const { writeTextKeys } = await import('./gameData');
writeTextKeys();
