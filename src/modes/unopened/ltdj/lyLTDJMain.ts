import { gui, gutil_char, sprintf_g } from '@/game';
import { fill, type Node, UIBase, UIType } from '@/ui';
import { ink } from '@/ui/kit';
import { instantiate } from '@/engine/prefab/instantiate';
import { soon } from './ltdjDialogs';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyLTDJMain: void;
  }
}

/** The panel of each stage. The last two stages have none yet. */
const PANELS = ['pfLTDJXianBang', 'pfLTDJSaiCheng', 'pfLTDJFengShen'];

/** The rite hasn't got beyond its first stage; the others are dimmed, but can be looked at. */
const OPEN_STAGE = 0;

/** The grand rite: its stages from the board of immortals to the champion. */
export class LyLTDJMain extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;
  content!: Node;
  stages!: Node;

  private shown = -1;

  override init(): void {
    const none = gutil_char('LTDJ_NO_DATA');
    fill(this, {
      round: sprintf_g('LYLTDJMAIN_1', 1),
      lv: none,
      btnBattlePass: () => gui.openLayer('lyLTDJPassWin'),
      btnRiZhi: () => gui.openLayer('lyLTDJLog'),
      btnRanking: () => gui.openLayer('lyLTDJRank'),
      btnGuessingHeat: () => gui.openLayer('lyLTDJGuess'),
      btnShop: soon,
      btnServers: soon,
    });
    const names = gutil_char<string[]>('LTDJ_STAGES');
    this.stages.children.forEach((button, stage) =>
      fill(button, { txt: names[stage]!, times: none, '.': () => this.showStage(stage) }),
    );
    this.showStage(OPEN_STAGE);
    this.showTime();
    this.schedule(this.showTime, 1);
  }

  private showTime(): void {
    fill(this, { time: sprintf_g('LYLTDJMAIN_0', gutil_char('LTDJ_NO_DATA')) });
  }

  private showStage(stage: number): void {
    const name = PANELS[stage];
    if (!name) return soon();
    this.shown = stage;
    this.showPanel();
    const kept = this.content.childByName(name);
    if (kept) return kept.getComponent(UIBase)?.init();
    this.load(`prefab/node/${name}`, 'prefab', null, (error, prefab) => {
      if (!prefab) return console.error('[lyLTDJMain]', error);
      // A second tap may have asked for the same panel.
      if (this.content.childByName(name)) return;
      const panel = instantiate(prefab);
      this.content.addChild(panel);
      panel.getComponent(UIBase)?.init();
      this.showPanel();
    });
  }

  private showPanel(): void {
    for (const panel of this.content.children) panel.active = panel.name === PANELS[this.shown];
    this.stages.children.forEach((button, stage) => {
      const isOn = stage === this.shown;
      const color = isOn ? ink.onGold : stage === OPEN_STAGE ? ink.text : ink.faint;
      fill(button, { ground: { frame: isOn ? 'ui:tab-on' : 'ui:tab' }, txt: { color }, times: { color } });
    });
  }
}
