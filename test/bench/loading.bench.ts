import type { Browser, CDPSession } from 'playwright-core';
import type { RunningServer } from '../../server/main';
import { startHost } from './host';

/** A phone's line (bytes a second, ms) and its processor, compared with this one. */
const LINE = { offline: false, downloadThroughput: 1.6e6 / 8, uploadThroughput: 0.75e6 / 8, latency: 150 };
const SLOWER = 4;
const QUIET = 3000;
const MAP = '/map/pages/';

interface Part {
  /** Seconds since the page was asked for. */
  time: number;
  bytes: number;
  url: string;
  isLast: boolean;
}

/** Writes down whatever comes in. */
function watchLine(session: CDPSession) {
  const parts: Part[] = [];
  const open = new Map<string, { url: string; bytes: number }>();
  let start = 0;
  session.on('Network.requestWillBeSent', ({ requestId, request, timestamp }) => {
    start ||= timestamp;
    if (/^https?:/.test(request.url)) open.set(requestId, { url: request.url, bytes: 0 });
  });
  const take = (requestId: string, timestamp: number, bytes: number, isLast: boolean) => {
    const request = open.get(requestId);
    if (!request) return;
    request.bytes += bytes;
    parts.push({ time: timestamp - start, bytes, url: request.url, isLast });
    if (isLast) open.delete(requestId);
  };
  session.on('Network.dataReceived', ({ requestId, timestamp, encodedDataLength }) =>
    take(requestId, timestamp, encodedDataLength, false),
  );
  session.on('Network.loadingFinished', ({ requestId, timestamp, encodedDataLength }) =>
    take(requestId, timestamp, encodedDataLength - (open.get(requestId)?.bytes ?? 0), true),
  );
  session.on('Network.loadingFailed', ({ requestId }) => open.delete(requestId));
  return { parts, open };
}

/** A new player comes for the first time, on a phone's line: what it takes until the garden can be played in, and is whole. */
export async function benchLoading(browser: Browser, server: RunningServer) {
  const host = await startHost(server);
  const page = await browser.newPage({ viewport: { width: 750, height: 1334 } });
  page.setDefaultTimeout(180_000);
  const session = await page.context().newCDPSession(page);
  await session.send('Network.enable');
  await session.send('Network.emulateNetworkConditions', LINE);
  await session.send('Emulation.setCPUThrottlingRate', { rate: SLOWER });
  const { parts, open } = watchLine(session);
  await page.goto(host.address, { waitUntil: 'commit' });
  const mark = await page.waitForFunction(() => performance.getEntriesByName('startupComplete')[0]?.startTime);
  const played = Number(await mark.jsonValue()) / 1000;
  do await page.waitForTimeout(QUIET);
  while ([...open.values()].some(({ url }) => url.includes(MAP)));
  await page.close();
  host.close();
  const before = parts.filter(({ time }) => time <= played);
  return {
    /** Seconds until the main screen takes taps, and until ground and plants stand. */
    played,
    whole: Math.max(played, ...parts.flatMap(({ time, url }) => (url.includes(MAP) ? time : []))),
    bytes: before.reduce((sum, { bytes }) => sum + bytes, 0),
    requests: before.filter(({ isLast }) => isLast).length,
    parts,
  };
}
