/*
 * Shows the pop-up that `skillText` has written: the type, id and extra data go in, and one flat
 * set of texts comes back and is spread over the prefab's nodes. Magic tools also get buttons,
 * whose handlers open another layer or offer a return and then close this one.
 */
import { gui } from '@/game';
import { fill, type Layers, UIBase } from '@/ui';
import { offerFaQiReturn } from './faQiActions';
import { skillText } from './skillTexts';
import { ESkillDetailType, type SkillDetailExt } from './skillTypes';

/** Explains a skill, wherever its icon was tapped. */
export class LySkillDetail extends UIBase {
  override init({ type = ESkillDetailType.PLAIN, id, ext }: Layers['lySkillDetail'] = {}): void {
    // An id of 0 becomes 1. Card icons pass 0, and their text is looked up through `ext` instead.
    const text = skillText(type, id || 1, ext);
    const { nameStr, descStr, descStr2, showIcon, namtTypeStr, skillNum, tags = [], extraLines = [] } = text;
    const isSimple = type === ESkillDetailType.CAMP_BUFF;
    const optional = (line: string | undefined) => ({ show: !!line, text: line });
    fill(this, {
      simpleBase: isSimple,
      tName: nameStr,
      skillItem: !isSimple,
      tSkillName: nameStr,
      tSkillType: optional(namtTypeStr),
      icon: { frame: showIcon ? `skill:${showIcon}` : null },
      bg2: !!skillNum,
      txt2: skillNum ?? 0,
      tContent: descStr,
      sLine2: !!descStr2,
      tContent2: optional(descStr2),
      sLine3: extraLines.length > 0,
      eTxt0: optional(extraLines[0]),
      eTxt1: optional(extraLines[1]),
      tag0: optional(tags[0]),
      tag1: optional(tags[1]),
      tag2: optional(tags[2]),
      btns: type === ESkillDetailType.FA_QI && !!ext && ext.showType !== 1,
    });
    // Handlers are attached for any `ext`, but the `btns` row that holds them is shown just for a
    // magic tool whose `showType` isn't 1.
    if (ext) this.wireFaQi(ext);
  }

  override reset(param: Layers['lySkillDetail']): void {
    this.init(param);
  }

  private wireFaQi(ext: SkillDetailExt): void {
    const close = () => gui.closeLayer(this);
    fill(this, {
      // A refused reset shows a tip and leaves the pop-up open, whereas a refused forget leaves it
      // open without a tip.
      btnCZ: () => (offerFaQiReturn('reset', ext) ? close() : gui.tidTip('LYSKILLDETAIL_12')),
      btnXX: () => offerFaQiReturn('forget', ext) && close(),
      btnUp() {
        gui.openLayer('lyFaQiUpLv', ext);
        close();
      },
    });
  }
}
