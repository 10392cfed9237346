interface Entry {
  callback: Function | null;
  owner: unknown;
}

const registry = new Map<string, Entry[]>();

const isSame = (entry: Entry, callback: Function | null, owner: unknown) =>
  entry.callback === callback && entry.owner === owner;

/** Notifications that run at once, the last listener first. */
export const NotifyMgr = {
  registerNotify(name: string, callback: Function | null, owner?: unknown): void {
    const list = registry.get(name) ?? [];
    registry.set(name, list);
    if (!list.some((entry) => isSame(entry, callback, owner))) list.push({ callback, owner });
  },

  unRegisterNotify(name: string, callback: Function | null, owner?: unknown): void {
    const list = registry.get(name);
    const index = list?.findIndex((entry) => isSame(entry, callback, owner)) ?? -1;
    if (index >= 0) list!.splice(index, 1);
    if (list?.length === 0) registry.delete(name);
  },

  unRegisterNotifyByType(name: string): void {
    registry.delete(name);
  },

  hasNotification: (name: string): boolean => registry.has(name),

  /** Listeners may remove themselves meanwhile; those that join are not called. */
  sendNotification(name: string, data?: unknown): void {
    const list = registry.get(name) ?? [];
    for (let i = list.length - 1; i >= 0; i--) list[i]?.callback?.call(list[i].owner, data);
  },

  removeThisObjectNotify(owner: unknown): void {
    for (const [name, list] of registry) {
      for (const entry of list.filter((one) => one.owner === owner)) {
        NotifyMgr.unRegisterNotify(name, entry.callback, owner);
      }
    }
  },
};
