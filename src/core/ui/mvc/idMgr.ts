/** The next id for a map unit that has none in its layout; unique within one run. */
export const IDMgr = { MapUnitId: 10001 };
