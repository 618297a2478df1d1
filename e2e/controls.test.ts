/*
 * Tests the scrolling controls with touch events sent through the browser's debugging protocol.
 * Controls opens the demo page and turns it to a tab, and flick and wheel then move a list that
 * offset reads once it is still. Distances are given in the game's units and converted to window
 * pixels only when an event is sent.
 */
import type { CDPSession, Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { openPage, PAGE_SIZE } from './openPage';

interface Point {
  x: number;
  y: number;
}

/**
 * Window pixels per unit, for a design 720 units wide. A window of 360 pixels would give 0.5.
 */
const PIXELS = PAGE_SIZE.width / 720;

/** Drives the demo page of all controls with real touch events. */
class Controls {
  private constructor(
    private readonly page: Page,
    private readonly device: CDPSession,
  ) {}

  static async open(): Promise<Controls> {
    const page = await openPage();
    const device = await page.context().newCDPSession(page);
    await device.send('Emulation.setTouchEmulationEnabled', { enabled: true });
    await page.goto('src/demo/index.html?show=controls');
    await page.waitForFunction(`document.documentElement.dataset.shown && gui.getLayer('demoControls')`, undefined, {
      timeout: 120_000,
    });
    return new Controls(page, device);
  }

  /**
   * The tab is opened by its index in pages, so the name has to match exactly.
   */
  async turnTo(page: string): Promise<void> {
    await this.page.evaluate(
      `import('/bundle/controlPages.js').then(({ pages }) => gui.getLayer('demoControls').getComponent('TapLayer').tapGroup.openPanle(pages.findIndex(({ name }) => name === '${page}')))`,
    );
  }

  /** The centre of a control in window coordinates. */
  middle(name: string): Promise<Point> {
    return this.page.evaluate(`import('/bundle/inGame.js').then(({ placeOf }) => placeOf('demoControls', '${name}'))`);
  }

  /** How far a list is scrolled, once it has come to rest. */
  offset(name: string): Promise<Point> {
    // Settled means 20 frames in a row without a change. Any movement sets the count back to 0, so
    // a glide or a bounce is waited out.
    return this.page.evaluate(`import('/bundle/inGame.js').then(({ game }) => new Promise((done) => {
      const view = gui.getLayer('demoControls').search('${name}').getComponent('ScrollView');
      let before;
      let still = 0;
      const look = () => {
        const { x, y } = view.offset;
        still = x === before?.x && y === before.y ? still + 1 : 0;
        before = { x, y };
        if (still < 20) return;
        game.off('after-update', look);
        done(before);
      };
      game.on('after-update', look);
    }))`);
  }

  /**
   * Flicks by this distance in units within 0.1 s. The events carry their own timestamps, so slow drawing has no
   * effect.
   */
  async flick(name: string, way: Partial<Point>): Promise<void> {
    const from = await this.middle(name);
    const start = Date.now() / 1000;
    // Window y grows downwards, so a positive way.y moves the finger up. The last move is stamped
    // 0.1 s after the start and the release 0.005 s later, too soon to count as a pause.
    const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', share: number) =>
      this.device.send('Input.dispatchTouchEvent', {
        type,
        touchPoints:
          type === 'touchEnd'
            ? []
            : [{ x: from.x + (way.x ?? 0) * share * PIXELS, y: from.y - (way.y ?? 0) * share * PIXELS }],
        timestamp: start + share / 10,
      });
    await touch('touchStart', 0);
    for (let step = 1; step <= 6; step++) await touch('touchMove', step / 6);
    await touch('touchEnd', 1.05);
  }

  async wheel(name: string, by: number): Promise<void> {
    const { x, y } = await this.middle(name);
    // The wheel acts on whatever lies under the pointer, so the pointer has to get there first.
    await this.page.mouse.move(x, y);
    await this.page.mouse.wheel(0, by);
  }
}

it('lists glide, bounce, nest and turn under a finger, and follow the wheel', async () => {
  const controls = await Controls.open();
  await controls.turnTo('列表');
  await controls.flick('grid', { y: 150 });
  const { y } = await controls.offset('grid');
  // The finger covers only 150 units; the rest is the glide.
  expect(y).toBeGreaterThan(400);
  await controls.wheel('grid', 100);
  expect((await controls.offset('grid')).y).toBeCloseTo(y + 160, 0);
  await controls.flick('grid', { y: -220 });
  await controls.flick('grid', { y: -220 });
  // Two flicks back overshoot the start, and the list has to come to rest at exactly 0.
  expect((await controls.offset('grid')).y).toBe(0);

  // The finger moves mostly sideways, so the inner list has to scroll while the outer one stays at
  // 0.
  await controls.flick('rewards', { x: -130, y: 20 });
  expect([(await controls.offset('rewards')).x > 150, (await controls.offset('rows')).y]).toEqual([true, 0]);

  await controls.turnTo('翻页');
  await controls.flick('pages', { x: -90 });
  // A flick of 90 units turns a whole page and comes to rest at its edge.
  expect((await controls.offset('pages')).x).toBe(640);
});
