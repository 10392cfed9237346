/** What the start of the program decides for all of it. */
export const AppEnvironment = {
  STAGE_DESIGN_WIDTH: 750,
  STAGE_DESIGN_HEIGHT: 1334,
  FRAME_RATE: 30,
  /** The asset manager tries a failed load again. */
  reloadWhenFail: false,
  /** The asset cache lets resources go by itself. */
  enableResAutoRelease: true,
  /** The asset cache lets them go without waiting. */
  fastRelease: false,
};
