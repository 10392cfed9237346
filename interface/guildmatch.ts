// The package of the guild league. Its components lie in guildmatch/, by what they are for.
export * from './guildmatch/beds';
export * from './guildmatch/board';
export * from './guildmatch/house';
export * from './guildmatch/map';

export const packageId = 'gm7k2w4q';
