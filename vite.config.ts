import { defineConfig } from 'vite';

/** The client's bundle; the local server and the published build serve it as it is. */
export default defineConfig(({ mode }) => ({
  base: './',
  publicDir: false,
  logLevel: 'warn',
  build: {
    outDir: 'build/page',
    emptyOutDir: true,
    target: 'es2022',
    modulePreload: { polyfill: false },
    chunkSizeWarningLimit: 4000,
    rolldownOptions: {
      input:
        mode === 'publish' ? ['index.html'] : ['index.html', 'test/pages/components.html', 'test/pages/bench.html'],
      // Object pools and log lines use the names of classes.
      output: { keepNames: true },
    },
  },
}));
