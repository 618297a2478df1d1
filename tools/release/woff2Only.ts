import type { Plugin } from 'vite';

/**
 * Removes the WOFF alternative from the font packages' rules. Every browser that runs the client reads WOFF2, so those
 * addresses would only lengthen the style sheets and double the font files in the build.
 */
export const woff2OnlyPlugin: Plugin = {
  name: 'woff2-only',
  enforce: 'pre',
  transform: {
    filter: { id: /@fontsource.*\.css$/ },
    handler: (css) => ({ code: css.replaceAll(/, url\([^)]*\.woff\) format\('woff'\)/g, ''), map: null }),
  },
};
