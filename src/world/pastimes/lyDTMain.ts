import { EXlsName, getTxt, gui, gutil_char, showRewardsByLY, sprintf_g } from '@/game';
import { CostLineView } from '@/items/kit';
import { fill, type Layers, type Node, part, PfBtn, UIBase, UIType } from '@/ui';
import { input } from '@/engine/input/input';
import { WanJieEvent, WJActivityEvent } from '../worldEvents';
import { DaTiStatus } from '../worldTypes';
import { showHost } from './hostSheet';
import { openQuestion, optionRow, quizCost, quizLength } from './pastimeRules';
import { wjActivity, WJActivityType } from './wjActivityMgr';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyDTMain: { npcId: number };
  }
}

/** The TXT_DESC row with the first and the last page. */
const PAGES = 9002;
const { KAISHI, DATI, ZHANSHI, JIESU } = DaTiStatus;

type Answer = [text: string, click: () => void];

const quiz = () => wjActivity.getData(WJActivityType.QUESTION);

/** A person's quiz. One that was left unfinished goes on at its open question. */
export class LyDTMain extends UIBase {
  protected override _uiType = UIType.NORMAL_BLOCK;
  btnArr!: Node;

  /** The option that the player chose last. */
  private lastIdx: number | undefined;

  override init({ npcId }: Layers['lyDTMain']): void {
    showHost(this, npcId);
    part(this, 'cost', CostLineView).show(quizCost());
    gui.onclick0(part(this, 'anywhere'), () => this.resume(JIESU), false);
    this.on([WJActivityEvent.QUESTION_START, WanJieEvent.WORLD_DATA], () => this.resume(KAISHI));
    this.on(WJActivityEvent.QUESTION_SELECT, ({ lastIdx, reward }) => {
      this.lastIdx = lastIdx;
      this.controlStatus(ZHANSHI);
      const frame = reward?.length ? 'ui:ink-stroke-gold' : 'ui:ink-stroke-red';
      fill(this, { chosen: { show: true, frame, text: optionRow(lastIdx)?.option } });
      showRewardsByLY(reward);
    });
    this.resume(KAISHI);
  }

  /** Shows the open question, or the given page if there is none. */
  private resume(otherwise: DaTiStatus): void {
    this.controlStatus(openQuestion(quiz()) ? DATI : otherwise);
  }

  private controlStatus(status: DaTiStatus): void {
    // The second click of a double click must not answer a question that has just appeared.
    input.cover();
    const [text, ...answers] = this.pageOf(status);
    const cur = quiz()?.cur;
    fill(this, { lbDesc: text, cost: status === KAISHI, anywhere: status === ZHANSHI, chosen: false });
    if (status !== ZHANSHI)
      fill(this, { lbRemain: { show: status === DATI, text: sprintf_g('LYDTMAIN_2', cur, cur, quizLength()) } });
    this.btnArr.children.forEach((button, index) => {
      const [label, click] = answers[index] ?? [];
      part(button, '.', PfBtn).reset({ type: Number(index === 0 && status !== DATI) });
      fill(button, { '.': { show: !!click, text: label, click: () => this.isWaiting || click?.() } });
    });
  }

  private pageOf(status: DaTiStatus): [text: string, ...answers: Answer[]] {
    const close = () => gui.closeLayer(this);
    if (status === ZHANSHI) return [optionRow(this.lastIdx)?._desc ?? ''];
    if (status === DATI) {
      const { _desc, buttons } = openQuestion(quiz())!;
      const choose = (btnId: number) => this.waitFor(wjActivity.questionSelect({ btnId }));
      return [_desc, ...buttons[0].map((id): Answer => [optionRow(id)?.option ?? '', () => choose(id)])];
    }
    if (status === JIESU) {
      const again: Answer = [gutil_char('LYDTMAIN_7'), () => this.controlStatus(KAISHI)];
      return [getTxt(EXlsName.TXT_DESC, PAGES, 'rule'), again, [gutil_char('LYDTMAIN_8'), close]];
    }
    const begin: Answer = [gutil_char('LYDTMAIN_0'), () => this.begin()];
    return [getTxt(EXlsName.TXT_DESC, PAGES, 'desc'), begin, [gutil_char('LYDTMAIN_1'), close]];
  }

  private begin(): void {
    if (part(this, 'cost', CostLineView).check()) this.waitFor(wjActivity.start(WJActivityType.QUESTION));
  }
}
