// Node 20 has no navigator, which the renderer asks for as soon as it is imported.
if (!('navigator' in globalThis)) Object.defineProperty(globalThis, 'navigator', { value: { userAgent: 'node' } });
