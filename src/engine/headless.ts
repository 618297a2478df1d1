/** What the engine needs of a browser when it runs under Node.js, where nothing is drawn. */
if (!globalThis.navigator) {
  Object.defineProperty(globalThis, 'navigator', {
    value: { userAgent: 'node', platform: 'node' },
    configurable: true,
  });
}
