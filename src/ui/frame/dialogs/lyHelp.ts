import { EXlsName } from '@/config/xlsName';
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

/** Shows a screen's rules in a paper dialog. */
export class LyHelp extends UIBase {
  titleL!: Label;
  desL!: RichText;

  override init(info: HelpInfo): void {
    const { des, title } = readHelp(info);
    this.titleL.text = title || gutil_char('sameless_49');
    this.desL.text = colorStr(des, '#644e3d');
  }
}

/** Shows rules on a dark panel without a title. */
export class LyHelp2 extends UIBase {
  desL!: RichText;

  override init(info: HelpInfo): void {
    this.desL.text = colorStr(readHelp(info).des, '#c6c6c6');
  }
}
