/** The guild's flower pots. */
export class Pots {}
