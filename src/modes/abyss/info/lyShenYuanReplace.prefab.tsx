/*
 * Lays out a comparison of two signs, the new one on the left and the old one on the right, above
 * the button that replaces one with the other. Both cards come from one helper.
 */
import { GoodsRow } from '@/items/kit';
import { Bar, ink, Panel, ref, size, Sprite, Text, TextButton, Title } from '@/ui/kit';
import { EnemyWindow } from '../explore/enemyWindow';
import { LyShenYuanReplace } from './lyShenYuanReplace';

/**
 * The name becomes the card's node name, by which the component finds it. Cards of 296 centred at
 * -154 and 154 leave a gap of 12 and span 604 of the content's 620.
 */
const Sign = ({ name, tid, x }: { name: string; tid: string; x: number }) => (
  <Panel name={name} ground="inset" x={x} top={0} width={296} height={520}>
    <Text tid={tid} top={12} size={size.small} bold color={ink.darkFaint} width={260} height={32} />
    <EnemyWindow y={92} width={236} height={236}>
      <node name="icon" y={-20} width={230} height={307}>
        <Sprite />
      </node>
    </EnemyWindow>
    <Title name="name" y={-54} size={size.large} color={ink.darkTitle} shadow="" width={270} height={44} />
    <Bar look="red" text="" width={250} y={-102} />
    <GoodsRow name="goods" y={-184} width={270} cell={80} gap={10} align="center" />
  </Panel>
);

export default (
  <node name="lyShenYuanReplace">
    <LyShenYuanReplace content={ref('content')} />
    <node name="content" width={620} height={620}>
      <Sign name="new" tid="ABYSS_NEW_SIGN" x={-154} />
      <Sign name="old" tid="ABYSS_OLD_SIGN" x={154} />
      <TextButton name="btnReplace" tid="ABYSS_REPLACE" bottom={10} width={260} height={74} />
    </node>
  </node>
);
