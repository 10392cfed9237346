import { defineConfig, type Plugin } from 'vite';

/** 64-bit values are plain numbers here, so the codec's library does without its big numbers. */
const withoutLong: Plugin = {
  name: 'without-long',
  enforce: 'pre',
  resolveId: (id) => (id === 'long' ? '\0no-long' : null),
  load: (id) => (id === '\0no-long' ? 'export default null;' : null),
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
  plugins: [withoutLong, namesNext],
  // Sounds have no place in space.
  resolve: { alias: { howler: 'howler/dist/howler.core.min.js' } },
  build: {
    emptyOutDir: true,
    target: 'es2022',
    modulePreload: { polyfill: false },
    chunkSizeWarningLimit: 4000,
    rolldownOptions: {
      input:
        mode === 'production' ? ['index.html', 'test/pages/components.html', 'test/pages/bench.html'] : ['index.html'],
      // Log lines use the names of classes; players read none.
      output: { keepNames: mode === 'production' },
    },
  },
}));
