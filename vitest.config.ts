import { defineConfig } from 'vitest/config';

// `ng test` supplies everything else. The limits are for a slow, busy machine.
export default defineConfig({ test: { testTimeout: 60_000, hookTimeout: 60_000 } });
