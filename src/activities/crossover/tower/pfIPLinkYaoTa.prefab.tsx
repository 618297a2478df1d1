/*
 * Lays out the tower page: the stones in a masked sky, and below them a panel with the next
 * floor's first prize, the buttons and the tries. The page's component fills these nodes by name,
 * so a node that is renamed here must be renamed there too.
 */
import { BtnFormation } from '@/cards/formation/pfBtnFormation';
import { GoodsRow, GoodsRowView } from '@/items/kit';
import { Enter, full, ink, Mask, Motes, Note, Panel, ref, SignButton, size, Text, TextButton, Title } from '@/ui/kit';
import { PfIPLinkYaoTa } from './pfIPLinkYaoTa';
import { Stones, StonesView } from './stones';

/**
 * `next` and `top` overlap in the panel. The page shows one of them at a time: `next` while a
 * floor is uncleared, `top` after the last.
 */
export default (
  <node name="pfIPLinkYaoTa" {...full}>
    <PfIPLinkYaoTa stones={ref('stones', StonesView)} goods={ref('goods', GoodsRowView)} />
    <node name="sky" {...full} bottom={200}>
      <Mask />
      <Stones bottom={130} height={200} />
    </node>
    <Motes color="#ffd8b8" reach={340} />
    <Panel bottom={20} width={696} height={270}>
      <Enter />
      <node name="next" y={68}>
        <Note tid="IPLINK_FIRST" x={-326} y={20} align="left" color={ink.gold} width={220} height={34} />
        <Text name="power" x={-326} y={-18} align="left" size={size.small} width={220} height={32} />
        <GoodsRow x={40} width={300} cell={88} gap={10} />
      </node>
      <Title name="top" tid="IPLINK_TOP" x={-60} y={68} width={460} height={60} />
      <BtnFormation x={274} y={72} />
      <TextButton name="btnSweep" metal="jade" tid="LYLLZIYUANFUBTN_21" x={-226} y={-56} width={190} />
      <TextButton name="btnFight" tid="sameless_20" x={0} y={-56} width={240} height={92} />
      <Text name="tries" x={210} y={-56} size={size.body} width={130} height={40} />
      <SignButton name="btnBuy" sign="plus" x={306} y={-56} scale={0.8} />
    </Panel>
  </node>
);
