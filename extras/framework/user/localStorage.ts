import { storage } from '../../../src/engine/display/storage';

/** Texts and values that stay on the device; where it refuses to keep them, nothing fails. */
export const LocalStorage = {
  getLocalString: (key: string): string | null => storage.get(key),

  setLocalString(key: string, text: string): void {
    storage.set(key, text);
  },

  getLocalObject(key: string): any {
    try {
      return JSON.parse(storage.get(key) ?? 'null');
    } catch {
      return null;
    }
  },

  setLocalObject(key: string, value: unknown): void {
    try {
      storage.set(key, JSON.stringify(value) ?? 'null');
    } catch {
      // What can't be written isn't kept.
    }
  },
};
