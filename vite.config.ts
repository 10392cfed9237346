import { defineConfig, type Plugin } from 'vite';

/** 64-bit values are plain numbers here, so the codec's library does without its big numbers. */
const withoutLong: Plugin = {
  name: 'without-long',
  enforce: 'pre',
  resolveId: (id) => (id === 'long' ? '\0no-long' : null),
  load: (id) => (id === '\0no-long' ? 'export default null;' : null),
};

/** The client's bundle, for the local server and for publishing. */
export default defineConfig(({ mode }) => ({
  base: './',
  publicDir: false,
  logLevel: 'warn',
  plugins: [withoutLong],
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
