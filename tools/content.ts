import { writeAgreements, writeLyrics } from './agreements';
import { writeGameData, writeTextKeys } from './gameData';
import { buildInterface } from './interface';
import { buildMap } from './map';
import { writeParticles } from './particles';
import { buildProtocol } from './protocol';
import { buildSkeletons } from './skeletons';
import { buildSounds } from './sounds';

/** Told how far a step has come. */
export type Report = (step: string, done: number, total: number) => void;

/** Everything that the game loads, built from protocol/, interface/ and content/. Only what changed is built again. */
export async function buildContent(report: Report): Promise<void> {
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
