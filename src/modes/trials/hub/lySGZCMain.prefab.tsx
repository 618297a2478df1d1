/*
 * Lays out the battlefield modes as a list of wide cells under the title bar. LySGZCMain receives
 * the list and fills the cells by name.
 */
import { GoodsRow } from '@/items/kit';
import {
  Backdrop,
  ETileListView,
  full,
  Glow,
  ink,
  List,
  Motes,
  Panel,
  ref,
  size,
  Sprite,
  Text,
  Title,
  TitleBar,
} from '@/ui/kit';
import { FightTag } from '../kit/pieces';
import { LySGZCMain } from './lySGZCMain';

/**
 * The cell has two faces of equal size: entry for a mode and more for the closing cell, of which
 * drawEntry shows one. The lock and the rewards occupy overlapping places, which works because the
 * rewards appear only on an open mode and the lock only on a closed one.
 */
export default (
  <node name="lySGZCMain" {...full}>
    <LySGZCMain sv={ref('list', ETileListView)} />
    <Backdrop scene="battlefield" />
    <Motes y={260} color="#ffb070" />
    <List height={680} bottom={16} width={688} safe layout={{ padding_begin: 8 }}>
      <node name="itemP" width={672} height={216}>
        <Panel name="entry" width={672} height={216}>
          <Glow x={-224} width={260} color="#ffd890" />
          <node name="art" x={-224} width={176} height={176}>
            <Sprite />
          </node>
          <Title name="title" x={-110} y={66} align="left" width={420} height={52} />
          <Text name="lb" x={-110} y={18} align="left" size={size.small} width={420} height={32} />
          <GoodsRow name="rewards" x={100} y={-52} width={420} cell={76} />
          <node name="lock" x={-84} y={-52} width={52} height={52}>
            <Sprite frame="ui:sign-lock" />
          </node>
          <FightTag x={-224} y={-72} />
        </Panel>
        <Panel name="more" ground="soft" width={672} height={216}>
          <Title tid="sameless_48" color={ink.faint} />
        </Panel>
      </node>
    </List>
    <TitleBar />
  </node>
);
