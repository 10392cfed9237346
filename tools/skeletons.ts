import { at, type Shapes, svg } from '../content/art/svg';
import type { DrawnSkeleton } from '../content/skeletons/drawing';
import type { AvatarFile } from '../src/core/avatar/animAvatarWrapper';
import type { AttachmentFile, SkeletonFile } from '../src/engine/skeletal/skeletonFile';
import { drawPage, pack, pageHash } from './atlas';
import { RESOURCES, write } from './files';
import { renew } from './pictureFiles';
import { type Raster, raster } from './raster';
import { Step } from './steps';

/** Room for a picture round its joint. */
const REACH = 330;
const SOURCES = ['content/skeletons/all.ts', 'tools/skeletons.ts', 'tools/rasterWorker.ts'];

/** The skeletons with their pictures, and the files by which the game finds them. */
export const skeletons = new Step('skeletons', SOURCES, async () => {
  const { skeletons, plainSkeletons } = await import('../content/skeletons/all');
  const all = Object.entries({ skel: skeletons, sk: plainSkeletons }).flatMap(([family, kinds]) =>
    Object.entries(kinds).flatMap(([kind, byName]) =>
      Object.entries(byName).map(([name, drawn]) => [`${family}/${kind}/${name}`, drawn] as const),
    ),
  );
  return new Map(all.map(([path, drawn]) => [path, () => buildSkeleton(path, drawn)]));
});

const draw = (art: Shapes) => raster(svg(2 * REACH, 2 * REACH, at(REACH, REACH, art)));

async function buildSkeleton(path: string, { bones, slots, animations }: DrawnSkeleton): Promise<string[]> {
  const pictures = new Map<string, Raster>();
  const attachments = slots.flatMap(({ name, pictures: drawings }) =>
    Object.entries(drawings).map(async ([attachment, art]) => {
      const drawn = await draw(art);
      pictures.set(drawn.hash, drawn);
      // From the joint to the middle of what is left without its empty edges, y upward.
      const x = drawn.left + drawn.width / 2 - REACH;
      const y = REACH - drawn.top - drawn.height / 2;
      return [name, attachment, { region: drawn.hash, x, y } satisfies AttachmentFile] as const;
    }),
  );
  const skin: Record<string, Record<string, AttachmentFile>> = {};
  for (const [slot, attachment, file] of await Promise.all(attachments)) (skin[slot] ??= {})[attachment] = file;

  const pages = pack([...pictures.values()]);
  const pageNames = pages.map((_, i) => `${path.split('/').at(-1)}${i || ''}.png`);
  const folder = path.slice(0, path.lastIndexOf('/') + 1);
  await Promise.all(pages.map((page, i) => renew(folder + pageNames[i], pageHash(page), () => drawPage(page))));
  const regions = pages.map(({ sprites }, i) =>
    [
      '',
      pageNames[i],
      ...sprites.map(([{ hash, width, height }, { x, y }]) => [hash, x, y, width, height].join(' ')),
    ].join('\n'),
  );

  const skeleton: SkeletonFile = {
    bones,
    slots: slots.map(({ name, bone, pictures: drawings, isHidden, isAdded }) => ({
      name,
      bone,
      ...(isHidden ? {} : { attachment: Object.keys(drawings)[0] }),
      ...(isAdded ? { blend: 'add' as const } : {}),
    })),
    skins: { default: skin },
    animations,
  };
  if (path.startsWith('sk/')) {
    const [{ sprites }] = pages;
    skeleton.regions = Object.fromEntries(
      sprites.map(([{ hash, width, height }, { x, y }]) => [hash, [x, y, width, height]]),
    );
    write(`${RESOURCES}${path}.sk`, JSON.stringify(skeleton));
    return [`${path}.sk`, folder + pageNames[0]];
  }
  const avatar: AvatarFile = {
    fileType: 'spineBoneAvatarConfig',
    data: {
      anims: Object.entries(animations).map(([name, { duration }]) => ({
        animName: name,
        realAnimName: name,
        duration,
      })),
      skins: ['default'],
      activeSkin: 'default',
      skeletonPath: `resource/${path}_skel.json`,
      texturePath: `resource/${path}.atlas`,
    },
  };
  const texts = { [`${path}.json`]: avatar, [`${path}_skel.json`]: skeleton };
  for (const [file, data] of Object.entries(texts)) write(RESOURCES + file, JSON.stringify(data));
  write(`${RESOURCES}${path}.atlas`, `${regions.join('\n')}\n`);
  return [...Object.keys(texts), `${path}.atlas`, ...pageNames.map((name) => folder + name)];
}
