/** The browser globals that the engine needs under Node.js, where nothing is drawn. */
if (!globalThis.navigator) {
  Object.defineProperty(globalThis, 'navigator', {
    value: { userAgent: 'node', platform: 'node' },
    configurable: true,
  });
}
