import { game } from '@/engine/game';

const SPAN = 500;

/** Shows the frame rate in a corner of the page, for developers. */
class FrameStatistics {
  private view: HTMLElement | null = null;
  private frames = 0;
  private since = 0;

  get shown(): boolean {
    return !!this.view;
  }
  set shown(value: boolean) {
    if (value === this.shown) return;
    if (!value) {
      game.off('after-update', this.count, this);
      this.view?.remove();
      this.view = null;
      return;
    }
    this.view = document.createElement('pre');
    this.view.style.cssText =
      'position:fixed;left:8px;bottom:8px;margin:0;padding:4px 8px;color:#e9e2cd;background:#000a;font:12px monospace;pointer-events:none';
    document.body.append(this.view);
    this.since = performance.now();
    this.frames = 0;
    game.on('after-update', this.count, this);
  }

  private count(): void {
    this.frames++;
    const elapsed = performance.now() - this.since;
    if (elapsed < SPAN || !this.view) return;
    this.view.textContent = `${Math.round((this.frames * 1000) / elapsed)} fps`;
    this.since += elapsed;
    this.frames = 0;
  }
}

export const frameStatistics = new FrameStatistics();
