import { EXlsName, getTxt } from '@/game';
import { createDialog, fill, type Node, part, UIBase } from '@/ui';
import { ink, ref, Rich, ScrollView, Text } from '@/ui/kit';

const HEAD = 64;

/** A dialog with the rules of a TXT_DESC row: its name as the title, its description as a heading, and the text. */
export class RulesDialog extends UIBase {
  content!: Node;
  /** The TXT_DESC row. */
  row = 0;
  tid = '';

  override init(): void {
    fill(this, {
      heading: getTxt(EXlsName.TXT_DESC, this.row, 'desc'),
      rule: getTxt(EXlsName.TXT_DESC, this.row, 'rule'),
    });
    this.content.height = Math.min(this.content.height, HEAD + part(this, 'rule').height + 24);
    createDialog({ content: this.content, host: this, tid: this.tid });
  }
}

export const rulesDialog = (name: string, row: number, tid: string) => (
  <node name={name}>
    <RulesDialog content={ref('content')} row={row} tid={tid} />
    <node name="content" width={600} height={620}>
      <Text name="heading" top={6} bold color={ink.darkTitle} width={580} height={44} />
      <node name="view" top={HEAD} bottom={0} width={580}>
        <ScrollView content={ref('./rule')} />
        <Rich name="rule" lineHeight={40} color={ink.dark} align="left" left={20} top={0} width={540} anchorY={1} />
      </node>
    </node>
  </node>
);
