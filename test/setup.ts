import { afterAll, vi } from 'vitest';

// Node 20 has no navigator, which the renderer asks for as soon as it is imported.
if (!('navigator' in globalThis)) Object.defineProperty(globalThis, 'navigator', { value: { userAgent: 'node' } });

// Vitest keeps every mock until its worker ends, and with its calls the games that these were made in.
afterAll(() => void vi.resetAllMocks());
