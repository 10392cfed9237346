import { writeAgreements, writeLyrics } from './agreements';
import { writeGameData, writeTextKeys } from './gameData';
import { buildInterface } from './interface';
import { buildMap } from './map';
import { writeParticles } from './particles';
import { buildPictures } from './pictures';
import { buildProtocol } from './protocol';
import { buildSkeletons } from './skeletons';
import { buildSounds } from './sounds';

/** Told how far a step has come. */
export type Report = (step: string, done: number, total: number) => void;

/** What the game needs to open, built from protocol/, interface/ and content/. Only what changed is built again. */
export async function buildBasics(report: Report): Promise<void> {
  await buildProtocol();
  writeAgreements();
  writeLyrics();
  writeParticles();
  writeTextKeys();
  await Promise.all([
    buildInterface(report),
    buildMap(report),
    buildSkeletons(report),
    buildSounds(report),
    writeGameData(),
  ]);
}

/** Everything that the game loads. */
export async function buildContent(report: Report): Promise<void> {
  await buildBasics(report);
  await buildPictures(report);
}
