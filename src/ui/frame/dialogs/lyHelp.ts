import { EXlsName } from '@/config/xlsName';
import { clamp } from '@/engine/math';
import type { Label } from '@/engine/text/label';
import type { RichText } from '@/engine/text/richText';
import { getTxt } from '@/config/lookups/tableRows';
import { colorStr } from '@/core/text/richText';
import { gutil_char } from '@/core/text/gutil';
import { UIBase } from '../base/uiBase';

/** A row id in the descriptions table, or the text itself. */
export type HelpInfo = { id: number } | { des: string; title?: string };

declare module '../base/layers' {
  interface Layers {
    lyHelp: HelpInfo;
    lyHelp2: HelpInfo;
  }
}

function readHelp(info: HelpInfo): { des: string; title: string } {
  if (!('id' in info)) return { title: '', ...info };
  return { des: getTxt(EXlsName.TXT_DESC, info.id, 'rule'), title: getTxt(EXlsName.TXT_DESC, info.id, 'ruleTitle') };
}

/** The least height of the text's view, so that a single line doesn't make a strip of the panel. */
const LEAST_VIEW = 126;

/** Shrinks the panel to a short text. A long text keeps the prefab's height and scrolls. */
function fitPanel(rules: RichText): void {
  const view = rules.node.parent!;
  view.parent!.height -= view.height - clamp(rules.node.height, LEAST_VIEW, view.height);
}

/** Shows a screen's rules in a paper dialog. */
export class LyHelp extends UIBase {
  titleL!: Label;
  desL!: RichText;

  override init(info: HelpInfo): void {
    const { des, title } = readHelp(info);
    this.titleL.text = title || gutil_char('sameless_49');
    this.desL.text = colorStr(des, '#644e3d');
    fitPanel(this.desL);
  }
}

/** Shows rules on a dark panel without a title. */
export class LyHelp2 extends UIBase {
  desL!: RichText;

  override init(info: HelpInfo): void {
    this.desL.text = colorStr(readHelp(info).des, '#c6c6c6');
    fitPanel(this.desL);
  }
}
