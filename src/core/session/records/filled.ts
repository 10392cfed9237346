/** A new record with all that its message tells. */
export function filled<Told extends unknown[], R extends { setData(...told: Told): void }>(
  Kind: new () => R,
  ...told: Told
): R {
  const record = new Kind();
  record.setData(...told);
  return record;
}
