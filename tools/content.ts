import { writeAgreements, writeLyrics } from './agreements';
import { EARLY_PACKAGES } from './firstPictures';
import { buildFonts } from './fonts';
import { writeGameData, writeTextKeys } from './gameData';
import { userInterface } from './interface';
import { map } from './map';
import { writeParticles } from './particles';
import { pictures } from './pictures';
import { buildProtocol } from './protocol';
import { skeletons } from './skeletons';
import { sounds } from './sounds';
import { leaveRoom } from './workers';

/** Told how far a step has come. */
export type Report = (step: string, done: number, total: number) => void;

/** In the order in which a new player meets them. */
const steps = [map, skeletons, userInterface, sounds, pictures];

/** What client and server are compiled with, and the small files. */
export async function buildTexts(): Promise<void> {
  await buildProtocol();
  writeAgreements();
  writeLyrics();
  writeParticles();
  writeTextKeys();
  writeGameData();
}

/** Everything that the game loads, built from protocol/, interface/ and content/. Only what changed is built again. */
export async function buildContent(report: Report): Promise<void> {
  await buildTexts();
  await Promise.all([buildFonts(), ...steps.map((step) => step.build(report))]);
}

/** So many parts are built at the same time while one plays: each keeps the game's server waiting for a moment. */
const TOGETHER = 4;

/** What the garden opens with. */
export async function buildGarden(report: Report): Promise<void> {
  await Promise.all([
    buildFonts(),
    userInterface.buildFirst(
      report,
      EARLY_PACKAGES.map((name) => `UI/${name}`),
    ),
    map.build(report),
    pictures.buildFirst(report, ['loading.jpg', 'loadingImg.png', 'pre.jpg']),
  ]);
}

/** All the rest, while one plays already. */
export async function buildRest(): Promise<void> {
  leaveRoom();
  for (const step of steps) {
    // When something fails, the others still come.
    await step
      .build(() => {}, TOGETHER)
      .catch((error) => console.error('A file of the game could not be made:', error));
  }
}

/** Comes when a file can be loaded that may still be in the making. */
export async function ready(path: string): Promise<void> {
  const [, file] = path.match(/^resource\/(.+)/) ?? [];
  if (file) await Promise.all(steps.map((step) => step.ready(file)));
}
