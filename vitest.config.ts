import { defineConfig } from 'vitest/config';

export default defineConfig({
  test: {
    include: ['{src,server,tools,protocol,content,interface,test}/**/*.test.ts'],
    setupFiles: ['test/setup.ts'],
    isolate: false,
  },
});
