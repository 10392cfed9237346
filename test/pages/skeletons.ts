import { people } from '../../content/skeletons/looks';
import { Engine2D } from '../../src/boot/engine2D';
import { BaseAnimation } from '../../src/core/avatar/baseAnimation';
import { LayerManager } from '../../src/core/ui/layers/layerManager';

/** Shows characters and effects, each with one of its actions: "?names=npc_01:walk,jiesuo&kind=effect". */
const query = new URLSearchParams(location.search);
const actions = ['idle', 'walk', 'walk2', 'idle3', 'idle2'];
const named =
  query.get('names')?.split(',') ?? Object.keys(people).map((name, i) => `${name}:${actions[i % actions.length]}`);
const kind = (query.get('kind') ?? 'model') as 'model';

await Engine2D.initEngineStage();
const layer = LayerManager.instance.get2dLayerByType('popup')!;
const columns = Number(query.get('columns') ?? 5);
for (const [i, entry] of named.entries()) {
  const [name, action = 'animation'] = entry.split(':');
  const player = BaseAnimation.create('skel');
  player.play(action, -1);
  player.load(name, kind);
  const size = 750 / columns;
  layer.addChild(player.pos(size * ((i % columns) + 0.5), size * (Math.floor(i / columns) + 1)));
}
