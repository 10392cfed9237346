/** When nothing at all has come for so long (ms), the line is dead, whatever the browser still hopes for. */
const SILENCE = 20_000;
const LOOK = 1000;

/** When something came last, for whichever request: the others may only be waiting for their turn. */
let heard = 0;

export interface Fetched {
  status: number;
  headers: Headers;
  body: Uint8Array;
}

/** Files that are fetched before the game wants them, and those that it has asked for itself. */
const ahead = new Map<string, Promise<Fetched>>();
const wanted = new Set<string>();

/** Gets a file that `fetchWhole` will be asked for. Answers when it is there, or lost. */
export async function fetchAhead(url: string): Promise<void> {
  if (wanted.has(url)) return;
  const file = download(url);
  ahead.set(url, file);
  await file.catch(() => {});
}

/** Fetches a file or an answer whole. It may come slowly, but a dead line fails instead of being waited for for ever. */
export async function fetchWhole(
  url: string,
  options?: RequestInit,
  progress?: (fraction: number) => void,
): Promise<Fetched> {
  if (options) return download(url, options, progress);
  wanted.add(url);
  const early = ahead.get(url);
  ahead.delete(url);
  const file = await early?.catch(() => null);
  // One that was lost is asked for as if nothing had been.
  return file?.status === 200 ? file : download(url, undefined, progress);
}

async function download(url: string, options?: RequestInit, progress?: (fraction: number) => void): Promise<Fetched> {
  const end = new AbortController();
  const begun = performance.now();
  const watch = setInterval(() => {
    if (performance.now() - Math.max(heard, begun) > SILENCE) end.abort();
  }, LOOK);
  try {
    const { status, headers, body } = await fetch(url, { ...options, signal: end.signal });
    const size = Number(headers.get('content-length')) || 0;
    const parts: Uint8Array[] = [];
    let got = 0;
    const reader = body?.getReader();
    for (let part = await reader?.read(); part?.value; part = await reader?.read()) {
      heard = performance.now();
      parts.push(part.value);
      got += part.value.length;
      if (size) progress?.(Math.min(1, got / size));
    }
    return { status, headers, body: joined(parts, got) };
  } finally {
    clearInterval(watch);
  }
}

function joined(parts: Uint8Array[], size: number): Uint8Array {
  if (parts.length === 1) return parts[0];
  const all = new Uint8Array(size);
  let at = 0;
  for (const part of parts) {
    all.set(part, at);
    at += part.length;
  }
  return all;
}
