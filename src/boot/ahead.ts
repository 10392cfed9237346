import { FIRST_PACKAGES } from '../core/ui/packages/firstPackages';
import { fetchAhead } from '../engine/display/fetching';
import { FIRST_LETTERS } from './fontFiles';

/** The login's own questions need room on the line beside them. */
const AT_ONCE = 4;

/** Has the browser load what it will ask for itself. Answers when it is there, or lost: then it is asked for as usual. */
function preload(href: string, as: 'script' | 'font'): Promise<unknown> {
  const link = document.createElement('link');
  if (as === 'script') link.rel = 'modulepreload';
  else Object.assign(link, { rel: 'preload', as });
  link.crossOrigin = 'anonymous';
  link.href = href;
  const end = new Promise((resolve) => {
    link.onload = link.onerror = resolve;
  });
  document.head.append(link);
  return end;
}

/** The page names the scripts that come next: see `vite.config.ts`. */
const bringScripts = (name: string) =>
  [...document.querySelectorAll<HTMLLinkElement>(`link[data-next=${name}]`)].map(
    ({ href }) =>
      () =>
        preload(href, 'script'),
  );

/**
 * Brings the program, and what it asks for on its way to the main screen, in that order: the line would stand still while it
 * starts, logs in and reads its tables.
 */
export async function bringAhead(config: string, rewrite: (url: string) => string): Promise<void> {
  const files = (...names: string[]) => names.map((name) => () => fetchAhead(rewrite(`resource/${name}`)));
  const font = (name: string) => () => preload(rewrite(`resource/font/${name}.ttf`), 'font');
  const first = [...bringScripts('main'), ...files('UI/loading.bin', 'UI/loading_atlas0.png')];
  await Promise.all(first.map((bring) => bring()));
  const rest: (() => Promise<unknown>)[] = [
    ...files(`config/${config}.data`),
    ...bringScripts('joinRooms'),
    ...files(...FIRST_PACKAGES.map((name) => `UI/${name}.bin`)),
    ...Object.values(FIRST_LETTERS).map(font),
    ...files('map/resources/map/101.json', ...FIRST_PACKAGES.map((name) => `UI/${name}_atlas0.png`), 'pre.jpg'),
  ];
  const lane = async () => {
    for (let bring = rest.shift(); bring; bring = rest.shift()) await bring();
  };
  for (let i = 0; i < AT_ONCE; i++) void lane();
}
