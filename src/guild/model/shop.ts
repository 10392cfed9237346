/** The guild's shop. */
export class Shop {}
