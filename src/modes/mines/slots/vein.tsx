import { type Goods, gui, gutil_char, sprintf_g } from '@/game';
import { fill, type Node } from '@/ui';
import { ink, type Place, size, Sprite, Text, Title } from '@/ui/kit';
import { isHugeSlot, mineKind, worthOf } from '../mineRules';
import type { SlotAddress } from '../mineTypes';
import { getYuKuangSpf } from '../pfYFYKPulicAsset';
import { yiYuZhanChangMgr } from '../yiYuZhanChangMgr';

const MARKS = [0, 1, 2, 3, 4];

/** The head of a slot's dialog: its vein, what it is worth, and the marks on its guards. */
export const VeinHead = (place: Place) => (
  <node name="vein" width={584} height={170} {...place}>
    <node name="art" x={-196} width={180} height={152}>
      <Sprite />
    </node>
    <Title
      name="veinName"
      x={-90}
      y={48}
      align="left"
      size={size.heading}
      color={ink.darkTitle}
      width={370}
      height={46}
    />
    <Text name="worth" x={-90} y={8} align="left" size={size.small} color={ink.dark} width={370} height={32} />
    <node name="marks" x={-90} y={-34}>
      <Text tid="LYYUKUANGDETAIL_8" align="left" size={size.small} color={ink.dark} width={90} height={32} />
      {MARKS.map((index) => (
        <node name="mark" x={104 + 34 * index} width={30} height={30}>
          <Sprite frame="mines:mark" />
        </node>
      ))}
    </node>
  </node>
);

export function drawVein(whole: Node, { ksId, kcId }: SlotAddress): void {
  const row = mineKind(ksId);
  if (!row) return;
  const isHuge = isHugeSlot(row, kcId, yiYuZhanChangMgr.getYFYKEventToId(ksId));
  fill(whole, {
    art: { frame: getYuKuangSpf(ksId, true, isHuge) },
    veinName: isHuge ? gutil_char('LYYFYKMAIN_14') : sprintf_g('LYYFYKMAIN_0', row.level),
    worth: sprintf_g('LYYUKUANGDETAIL_0', worthOf(row, isHuge)),
  });
}

export function drawMarks(whole: Node, defence = 0): void {
  whole
    .search('marks')!
    .children.filter(({ name }) => name === 'mark')
    .forEach((mark, index) => fill(mark, { '.': { frame: index < defence ? 'mines:mark-on' : 'mines:mark' } }));
}

/** Shows what the slots of a kind can yield. */
export function showYield(ksId: number | undefined): void {
  const reward = (mineKind(ksId)?.rewardPreview ?? []).map((id): Goods => [id, 0]);
  gui.openLayer('lyShowReward1', { reward, key: 'YFYK' });
}
