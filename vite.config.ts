import { defineConfig, type Plugin } from 'vite';

/**
 * Files of the renderer for what the game never shows (videos, SVG, its own kind of particles and sheets, pages without
 * WebGL), with what they export.
 */
const NEVER_SHOWN = {
  VideoSource: ['VideoSource'],
  SVGParser: ['SVGParser'],
  ParticleBuffer: ['ParticleBuffer'],
  spritesheetAsset: ['spritesheetAsset'],
  CanvasFilterSystem: ['CanvasFilterSystem', 'isCanvasFilterCapable'],
  CanvasGraphicsPipe: ['CanvasGraphicsPipe'],
  CanvasGraphicsContextSystem: ['CanvasGraphicsContextSystem'],
};

/** What libraries bring along and the game does without. 64-bit values are plain numbers here, so no big ones are needed. */
const withoutUnused: Plugin = {
  name: 'without-unused',
  enforce: 'pre',
  resolveId: (id) => (id === 'long' ? '\0no-long' : null),
  load(id) {
    if (id === '\0no-long') return 'export default null;';
    const unused = Object.entries(NEVER_SHOWN).find(
      ([file]) => id.includes('/pixi.js/') && id.endsWith(`/${file}.mjs`),
    );
    return unused?.[1].map((name) => `export const ${name} = { extension: { type: [] }, prototype: {} };`).join('\n');
  },
};

/** The page names the scripts that come next, so that its first one can ask for them before they are imported. */
const namesNext: Plugin = {
  name: 'names-next',
  transformIndexHtml: {
    order: 'post',
    handler(html, { bundle = {}, filename }) {
      if (!filename.endsWith('/index.html')) return html;
      const known = new Set<string>();
      const filesOf = (file: string): string[] => {
        const chunk = bundle[file];
        if (known.has(file) || chunk?.type !== 'chunk' || chunk.isEntry) return [];
        known.add(file);
        return [file, ...chunk.imports.flatMap(filesOf)];
      };
      return ['main', 'joinRooms'].flatMap((name) =>
        Object.values(bundle)
          .flatMap((chunk) => (chunk.type === 'chunk' && chunk.name === name ? filesOf(chunk.fileName) : []))
          .map((file) => ({ tag: 'link', attrs: { 'data-next': name, href: `./${file}` }, injectTo: 'head' as const })),
      );
    },
  },
};

/** The client's bundle, for the local server and for publishing. */
export default defineConfig(({ mode }) => ({
  base: './',
  publicDir: false,
  logLevel: 'warn',
  plugins: [withoutUnused, namesNext],
  // Sounds have no place in space.
  resolve: { alias: { howler: 'howler/dist/howler.core.min.js' } },
  build: {
    emptyOutDir: true,
    target: 'es2022',
    modulePreload: { polyfill: false },
    chunkSizeWarningLimit: 4000,
    // The libraries may only be given away with them.
    license: mode === 'publish' && { fileName: 'licenses.txt' },
    rolldownOptions: {
      // Lies beside the page.
      external: /^resource\//,
      // Keys of texts and the numbers of screens are constants.
      optimization: { inlineConst: { mode: 'all' } },
      input:
        mode === 'production' ? ['index.html', 'test/pages/components.html', 'test/pages/bench.html'] : ['index.html'],
      // Log lines use the names of classes; players read none.
      output: { keepNames: mode === 'production' },
    },
  },
}));
