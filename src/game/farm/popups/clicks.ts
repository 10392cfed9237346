import { services } from '../../../core/ui/services';
import type { GObject } from '../../../engine/toolkit/object';

/** Lets a button of a map pop-up answer taps, with the usual press and sound. It replaces what the button did before. */
export function onTap(button: GObject, callback: () => void, owner: unknown): void {
  services.clicks.removeClickEvent(button, owner);
  services.clicks.addClickEvent(button, owner, callback);
}
