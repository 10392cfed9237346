import type { ItemListRender } from '../core/ui/list/itemListRender';
import type { BaseRender } from '../core/ui/screen/baseRender';
import type { GList } from '../engine/toolkit/list';
import type { GObject } from '../engine/toolkit/object';

/** The card's lower edge and its shadow. */
const EDGE = 10;

export type RecordRow = GObject & { desLab: GObject };

/**
 * What happened, one record below the other. A row is as high as its words; `words` may use mark-up, so it escapes what
 * players wrote. Further parts of the row are filled by `draw`.
 */
export function recordList<Record, Row extends RecordRow = RecordRow>(
  screen: BaseRender,
  list: GList<Row>,
  words: (record: Record) => string,
  draw?: (row: Row, record: Record) => void,
): ItemListRender<Record, Row> {
  return screen.list(list, (row: Row, record: Record) => {
    const { desLab } = row;
    desLab.text = words(record);
    draw?.(row, record);
    row.height = desLab.height + 2 * desLab.y + EDGE;
  });
}
