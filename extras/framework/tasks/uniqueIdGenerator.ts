let next = 1000;

/** Numbers of which none comes twice. */
export const UniqueIdGenerator = {
  initFirstId(id: number): void {
    next = Math.trunc(id);
  },

  nextId: (): number => next++,
};
