import type { MapPopup, SceneParts } from './unitKinds';

const noPopup = (): MapPopup<any[]> & { updateFont(): void } => ({
  isShown: false,
  posX: 0,
  posY: 0,
  showView() {},
  hideView() {},
  updateFont() {},
});

/** The parts of the map that other rooms bring. They put theirs here before the session starts. */
export const sceneParts: SceneParts = {
  runStory() {},
  sceneRabbit: () => ({
    start() {},
    stop() {},
    removeAll() {},
    call() {},
    rest() {},
    getActor: () => undefined,
    getTouchRabbit: () => undefined,
    remove() {},
    setVisible() {},
  }),
  createHand: () => undefined,
  seedDrag: () => ({ begin() {}, move() {}, drop() {} }),
  plantView: noPopup,
  reapView: noPopup,
  handlerView: noPopup,
  soldView: noPopup,
  rabbitTip: () => ({ showTip() {}, hideTip() {}, setVisible() {} }),
};
