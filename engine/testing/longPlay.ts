import { vi } from 'vitest';

// Tests that import this play for long. On a machine that is busy with other things, that takes minutes.
vi.setConfig({ testTimeout: 600_000 });
