import { hasPage } from './headless';

const memory = new Map<string, string>();

/** Runs on the page's storage; null where there is none or the page refuses it. */
function onPage<T>(use: (page: Storage) => T): T | null {
  try {
    return hasPage ? use(localStorage) : null;
  } catch {
    return null;
  }
}

/** Texts by key that stay on the device. What the page refuses to keep is kept for this run. */
export const storage = {
  get(key: string): string | null {
    return memory.get(key) ?? onPage((page) => page.getItem(key));
  },

  set(key: string, value: string): void {
    const kept = onPage((page) => {
      page.setItem(key, value);
      return true;
    });
    if (kept) memory.delete(key);
    else memory.set(key, value);
  },

  remove(key: string): void {
    memory.delete(key);
    onPage((page) => page.removeItem(key));
  },

  clear(): void {
    memory.clear();
    onPage((page) => page.clear());
  },
};
