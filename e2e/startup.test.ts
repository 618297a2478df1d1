import { expect, it } from 'vitest';
import { Game } from './game';
import { openPage } from './openPage';

const SLOW = 300_000;
const sceneOf = (game: Game) => game.page.evaluate(() => document.documentElement.dataset.scene);
const storedBy = (game: Game) => game.page.evaluate(() => ({ ...localStorage }));
const until = (game: Game, scene: string) => game.until(scene, async () => (await sceneOf(game)) === scene);

/** Waits for an alert and returns its text. */
const alertOf = (game: Game) => game.until('an alert', () => game.run('richTextOf', 'lyAlert', 'lbContent'));

it(
  'a new player reads, agrees, sees the film, makes a character and is in the game; the next time it takes one tap',
  async () => {
    const game = await Game.start({ LAN_CODE: 'en' });
    await game.tap('lyAgreement', 'btnPrivacy');
    await game.until('the text', () => game.run('richTextOf', 'lyAgreement', 'txt'));
    await game.tap('lyAgreement', 'btnOK');

    await until(game, 'sccgvideo');
    await game.tap('sccgvideo', 'btnEnd');
    await game.until('the controls', () => game.run('placeOf', 'lyCreateUserForVideo', 'btnRandom'));
    await game.tap('lyCreateUserForVideo', 'nv');
    await game.until('her name', async () => (await game.run('textOf', 'lyCreateUserForVideo', 'lb')) === 'Female');
    await game.tap('lyCreateUserForVideo', 'lbContent');
    const name = `T${Date.now().toString(36).slice(-5)}`;
    await game.page.keyboard.type(`${name}much too long`);
    await game.page.keyboard.press('Enter');
    await game.tap('lyCreateUserForVideo', 'btn');
    await until(game, 'scmain');

    await game.reload();
    await game.tap('scupdate', 'btnStart');
    await until(game, 'scmain');
    expect(await storedBy(game)).toMatchObject({ agreement_xy: 'true', POST_FIRST_START: 'true', LAN_CODE: 'en' });
    expect(await game.run('ownCharacter')).toEqual({ name, gender: 2 });
  },
  SLOW,
);

it(
  'tells what is wrong, and goes on when it is right again',
  async () => {
    const faults = { version: true, archive: true };
    const game = await Game.start({ LAN_CODE: 'klingon', agreement_xy: 'true', ACCOUNT: 'rich-e2e' }, async (page) => {
      await page.route('**/api/user/update*', (route) => (faults.version ? route.abort() : route.fallback()));
      await page.route(/\/data\/[0-9a-f]{32}/, (route) =>
        faults.archive ? route.fulfill({ body: 'damaged' }) : route.fallback(),
      );
    });
    expect(await alertOf(game)).toContain('网络不稳定');
    faults.version = false;
    await game.tap('lyAlert', 'btn0');
    await game.until('another alert', async () =>
      (await game.run('richTextOf', 'lyAlert', 'lbContent'))?.includes('游戏数据下载失败'),
    );
    faults.archive = false;
    await game.tap('lyAlert', 'btn0');
    await game.tap('scupdate', 'btnStart');
    await until(game, 'scmain');
  },
  SLOW,
);

it(
  'plays in each tab with the account that its address names, and keeps the own one',
  async () => {
    const page = await openPage();
    await page.goto('', { waitUntil: 'commit' });
    await page.evaluate(() => (localStorage.ACCOUNT = 'own'));
    const tabAt = async (address: string) => {
      const [tab] = await Promise.all([page.waitForEvent('popup'), page.evaluate((to) => void open(to), address)]);
      await tab.waitForURL(`**${address}`, { waitUntil: 'commit' });
      return tab;
    };
    const tabs = [await tabAt('/?account=al'), await tabAt('/?account=bo'), await tabAt('/')];
    const accounts = tabs.map((tab) => tab.evaluate(() => localStorage.getItem('ACCOUNT')));
    expect(await Promise.all(accounts)).toEqual(['al', 'bo', 'own']);
  },
  SLOW,
);

it.each([
  ['en-GB', {}, 'Enter'],
  ['zh-TW', {}, '開始遊戲'],
  ['en-GB', { LAN_CODE: 'zh' }, '开始游戏'],
])(
  'speaks the language of the browser (%s), unless one is saved (%j)',
  async (language, saved, caption) => {
    const game = await Game.start({ ...saved, agreement_xy: 'true', ACCOUNT: 'rich-e2e' }, (page) =>
      page.addInitScript((value) => Object.defineProperty(navigator, 'language', { value }), language),
    );
    expect(await game.until('the start button', () => game.run('textOf', 'scupdate', 'btnStart txt'))).toBe(caption);
  },
  SLOW,
);

it.each([
  ['has no WebGL', 'HTMLCanvasElement.prototype.getContext = () => null', 'The game is drawn with WebGL'],
  ['is too old', 'delete Array.prototype.toSorted', 'update your browser'],
])(
  'says that the browser %s',
  async (_, limit, note) => {
    const page = await openPage();
    await page.addInitScript(limit);
    await page.goto('', { waitUntil: 'commit' });
    await page.getByText(note).waitFor({ timeout: 120_000 });
  },
  SLOW,
);

it(
  'says that the game could not be opened if a script fails, but not because of an extension’s errors',
  async () => {
    const page = await openPage();
    await page.addInitScript(() => {
      setTimeout(() => void Promise.reject(new Error('from elsewhere')));
      setTimeout(() => {
        throw new Error('from elsewhere');
      });
    });
    const foreign = page.waitForEvent('pageerror');
    const note = page.getByText('The game could not be opened');
    await page.route('**/bundle/index.js', async (route) => {
      await foreign;
      expect(await note.isVisible()).toBe(false);
      await route.fulfill({ contentType: 'text/javascript', body: 'newer syntax' });
    });
    await page.goto('');
    await note.waitFor({ timeout: 20_000 });

    // After a reload, Back leaves the page, although the game has put entries of its own into the history.
    await page.evaluate(() => {
      for (let depth = 1; depth <= 10; depth++) history.pushState({ depth }, '');
    });
    await page.reload();
    await note.waitFor({ timeout: 20_000 });
    await page.waitForFunction(() => !history.state);
    await page.goBack();
    expect(page.url()).toBe('about:blank');
  },
  SLOW,
);

it(
  'finds the asset index and the texts by the page’s links, since each build names them anew',
  async () => {
    const game = await Game.start({ LAN_CODE: 'en', agreement_xy: 'true', ACCOUNT: 'rich-e2e' }, async (page) => {
      await page.route(/(index|texts)\.json$/, (route) => route.abort());
      await page.route(/\.new\.json$/, (route) => route.continue({ url: route.request().url().replace('.new', '') }));
      await page.route(/\/$/, async (route) => {
        const response = await route.fetch();
        const body = (await response.text()).replaceAll(/href="(.*)\.json"/g, 'href="$1.new.json"');
        await route.fulfill({ response, body });
      });
    });
    expect(await game.until('the start button', () => game.run('textOf', 'scupdate', 'btnStart txt'))).toBe('Enter');
  },
  SLOW,
);

it(
  'offers the new version to a page that was open when an update replaced the scripts',
  async () => {
    const game = await Game.start({ LAN_CODE: 'en', agreement_xy: 'true', ACCOUNT: 'rich-e2e' });
    await game.until('the start button', () => game.run('placeOf', 'scupdate', 'btnStart'));
    await game.page.route('**/bundle/*', (route) => route.fulfill({ status: 404 }));
    await game.tap('scupdate', 'btnAge');
    expect(await alertOf(game)).toContain('new version');
  },
  SLOW,
);

it(
  'plays on where nothing can be stored and scripts may not generate code',
  async () => {
    const game = await Game.start({}, async (page) => {
      await page.addInitScript(() => {
        const refuse = () => {
          throw new DOMException('barred', 'SecurityError');
        };
        Object.defineProperty(window, 'localStorage', { get: refuse });
      });
      await page.route(/\/$/, async (route) => {
        const response = await route.fetch();
        const policy = "script-src 'self' 'unsafe-inline'";
        await route.fulfill({ response, headers: { ...response.headers(), 'content-security-policy': policy } });
      });
    });
    await game.tap('lyAgreement', 'btnOK');
    await until(game, 'sccgvideo');
  },
  SLOW,
);
