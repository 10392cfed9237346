import type { GObject } from '../../../engine/toolkit/object';

/** Hides the words over a field while it is typed in or holds something. */
export function joinHint(field: GObject, hint: GObject): void {
  field.on('focus', () => {
    hint.visible = false;
  });
  field.on('blur', () => {
    hint.visible = !field.text;
  });
}
