/** The flowers that stand in one row of the hall. */
export const ROW = 4;
