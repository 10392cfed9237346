/** The orders that the members fill together. */
export class Orders {}
