import { EXlsName, gd, gui, gxls } from '@/game';
import type { EditBox, Node } from '@/ui';
import { UIComponentBase } from '@/ui/frame/base/uiComponentBase';
import { type Dispatch, input } from '@/engine/input/input';
import { IS_GUIDING } from '../guideTypes';
import { gParser, type GuideTable, GuideXlsName } from '../script/guideParser';
import type { LyGuide } from './lyGuide';
import { guiLocate } from './locator';

const FINGER = 3;

/** Tools for guide authors: log node paths, play a guide automatically and check the targets of all guides. */
export class GuideDebug extends UIComponentBase {
  editTable!: EditBox;
  editStart!: EditBox;
  recoderBtnPath!: Node;
  btnPlaying!: Node;
  btnCheckAll!: Node;

  /** The engine's original dispatcher, saved while touches are recorded. */
  private dispatchEvent: Dispatch | null = null;

  open(guide: LyGuide): void {
    this.node.active = true;
    this.editTable.text = GuideXlsName.global;
    gui.onclick(this.recoderBtnPath, () => this.record(guide), true);
    gui.onclick(this.btnPlaying, () => this.play(guide), true);
    gui.onclick(this.btnCheckAll, () => this.checkAll(guide), true);
  }

  /** Logs the path of every tapped node. The guide layer lets touches through, except on its close button. */
  private record(guide: LyGuide): void {
    this.node.active = false;
    const dispatch = (this.dispatchEvent = input.dispatch);
    input.dispatch = (touch, path) => {
      const isOwn = path.includes(guide.node) && !path.includes(guide.btnClose);
      if (touch.kind === 'touch-start' && !isOwn) console.info(guiLocate.getNodeFullPath(touch.target));
      if (!isOwn) return dispatch(touch, path);
      for (const node of path) {
        touch.currentTarget = node;
        touch.letThrough();
      }
    };
  }

  /** Ends the recording. */
  restore(): void {
    if (this.dispatchEvent) input.dispatch = this.dispatchEvent;
    this.dispatchEvent = null;
  }

  private play(guide: LyGuide): void {
    gd.val(IS_GUIDING, true);
    guide.playing = true;
    this.node.active = false;
    guide.run(Number(this.editStart.text) || 1, (this.editTable.text || GuideXlsName.global) as GuideTable);
  }

  /** Checks the first target of every triggered guide. */
  private checkAll(guide: LyGuide): void {
    gd.val(IS_GUIDING, true);
    guide.checkAllBtn = true;
    this.node.active = false;
    const heads = Object.values(gxls.getter.getTempConfigByName(EXlsName.TEMP_GLOBAL_GUIDE) ?? {}).map(
      ([first]) => first!.id,
    );
    const firstFinger = (head: number) => {
      const ids = gParser.getSteps(head, GuideXlsName.global);
      return ids.find((id) => (gxls.getter.getByIdAndName(EXlsName.GLOBAL_GUIDE, id)?.type ?? FINGER) === FINGER);
    };
    guide.run(
      1,
      GuideXlsName.global,
      heads.flatMap((head) => firstFinger(head) ?? []),
    );
  }

  override onRemove(): void {
    this.restore();
  }
}
