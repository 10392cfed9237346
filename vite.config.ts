import { defineConfig } from 'vite';

/** The client's bundle, for the local server and for publishing. */
export default defineConfig(({ mode }) => ({
  base: './',
  publicDir: false,
  logLevel: 'warn',
  build: {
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
