import { GoodsRow } from '@/items/kit';
import { PlayerHead } from '@/player/head';
import {
  ETileListView,
  IconButton,
  ink,
  LittleCard,
  List,
  Panel,
  ref,
  SignButton,
  size,
  Sprite,
  Text,
  TextButton,
  Title,
} from '@/ui/kit';
import { PfFightXLDCResult } from './pfFightXLDCResult';

const ROW = { width: 680, height: 124 };
const CARDS = [0, 1, 2, 3];

/** One side of a battle: 1 is the player's, on the left, and 2 the opponent's. */
const Half = ({ half }: { half: 1 | 2 }) => {
  const way = half === 1 ? -1 : 1;
  return (
    <node name={`half${half}`}>
      <PlayerHead name={`pfHeadInfo${half}`} x={way * 290} y={12} scale={0.72} />
      <Text name={`lv${half}`} x={way * 290} y={-44} size={size.note} width={92} height={26} wrap={false} />
      <Text name={`pName${half}`} x={way * 146} y={42} size={size.small} bold width={180} height={32} wrap={false} />
      <node name={`logo${half}`} x={way * 62} y={36} width={46} height={46}>
        <Sprite />
      </node>
      <node name={`layout${half}`} x={way * 146} y={-18}>
        {CARDS.map((place) => (
          <LittleCard x={60 * (place - 1.5)} scale={0.5} />
        ))}
      </node>
    </node>
  );
};

const Score = ({ name, x }: { name: string; x: number }) => (
  <node name={name} x={x} y={296}>
    <Text name="name" y={20} bold width={210} height={34} wrap={false} />
    <node name="scoreIcon" x={-48} y={-16} width={30} height={30}>
      <Sprite />
    </node>
    <Text name="score" x={-26} y={-16} align="left" size={size.small} width={110} height={34} />
  </node>
);

/** The match as a whole above, its battles in rows, and the rewards below. */
export default (
  <node name="pfFightXLDCResult">
    <PfFightXLDCResult
      list={ref('list', ETileListView)}
      spfsScore={['ui:icon-upgrade.jade', 'ui:icon-upgrade.cinnabar']}
      spfsLogo={['ladder:held', 'ladder:torn']}
    />
    <Panel name="sheet" y={155} width={704} height={690}>
      <Score name="selfInfo" x={-216} />
      <node name="totalScore" y={296}>
        <Title name="score" size={56} color={ink.gold} outline={2} outlineColor={ink.rim} width={180} height={76} />
      </node>
      <Score name="targetInfo" x={216} />
      <List top={98} height={404} width={ROW.width} gap={10}>
        <Panel ground="row" name="bout" {...ROW}>
          <Half half={1} />
          <IconButton name="btnReport" icon="ui:icon-histogram" y={-16} scale={0.68} />
          <Half half={2} />
        </Panel>
      </List>
      <GoodsRow name="prize" bottom={22} width={660} cell={88} gap={16} align="center" />
    </Panel>
    <node name="btns" y={-238}>
      <SignButton name="btnBack" sign="back" x={-300} />
      <TextButton name="btnConfirm" tid="OK" width={260} height={76} />
    </node>
  </node>
);
