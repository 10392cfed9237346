import type { MapPopup, SceneParts } from './unitKinds';

const noPopup = (): MapPopup<any[]> & { updateFont(): void } => ({
  _isShow: false,
  posX: 0,
  posY: 0,
  showView() {},
  hideView() {},
  updateFont() {},
});

/** Makes the parts of the map that other rooms bring. They put theirs here before the session starts. */
export const sceneParts: SceneParts = {
  sceneRabbit: () => ({
    start() {},
    showTip() {},
    getActor: () => undefined,
    getTouchRabbit: () => undefined,
    remove() {},
  }),
  createHand: () => undefined,
  plantView: noPopup,
  reapView: noPopup,
  handerView: noPopup,
  soldView: noPopup,
  rabbitTip: () => ({ showTip() {}, hideTip() {}, setVisible() {} }),
};
