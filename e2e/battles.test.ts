import { expect, it } from 'vitest';
import '#content/testing';
import { buildContent } from '../tools/content';
import { battles } from './battles';
import { openPage } from './openPage';

const COUNT = 300;

it('attributes, power and battles are the same in a browser as on the realm', async () => {
  const page = await openPage();
  await page.goto('assets/index.json');
  const { digest } = await buildContent();
  // The code is passed as a string, because the page must import the module itself.
  const inBrowser = await page.evaluate(
    `import('/bundle/battles.js').then((module) => module.battlesWith('/data/${digest}', ${COUNT}))`,
  );
  expect(inBrowser).toEqual(battles(COUNT));
});
