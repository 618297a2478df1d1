/*
 * Lays out the result sheet of a ladder match: the bridges on top, then both sides' scores with
 * the total between them, the battles in rows, the prizes and the buttons. The script finds nodes
 * by name, so the names here and the paths there have to change together. Half and Score are each
 * used twice, once for each side.
 */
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

/**
 * Three rows of 132 with two gaps of 10 take 416, so a full match fits the list's height of 420.
 */
const ROW = { width: 680, height: 132 };
/**
 * The places of the card cells in each half; a fifth card would have no cell.
 */
const CARDS = [0, 1, 2, 3];

/** One side of a battle: 1 is the player's, on the left, and 2 the opponent's. */
const Half = ({ half }: { half: 1 | 2 }) => {
  // Mirrors the half around the row's centre: the head stands at -298 for the player and at 298
  // for the opponent. The cards are not mirrored, so place 0 is the leftmost in both halves.
  const way = half === 1 ? -1 : 1;
  // Both halves lie in one row, so each name ends in the half's number, such as logo1 and logo2,
  // and the script builds the same names.
  return (
    <node name={`half${half}`}>
      <PlayerHead name={`pfHeadInfo${half}`} x={way * 298} y={32} scale={0.62} />
      <Text name={`pName${half}`} x={way * 162} y={46} size={size.small} bold width={196} height={32} wrap={false} />
      <Text name={`lv${half}`} x={way * 162} y={18} size={size.note} color={ink.faint} width={196} height={28} />
      <node name={`logo${half}`} x={way * 32} y={34} width={54} height={54}>
        <Sprite />
      </node>
      <node name={`layout${half}`} x={way * 180} y={-34}>
        {CARDS.map((place) => (
          <LittleCard x={60 * (place - 1.5)} scale={0.5} />
        ))}
      </node>
    </node>
  );
};

const Score = ({ name, x }: { name: string; x: number }) => (
  <node name={name} x={x} y={280}>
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
    <node name="bridges" y={622}>
      <node name="bridge" width={116} height={116}>
        <Sprite />
      </node>
    </node>
    <Panel name="sheet" y={196} width={704} height={652}>
      <Score name="selfInfo" x={-216} />
      <node name="totalScore" y={280}>
        <Title name="score" size={56} color={ink.gold} outline={2} outlineColor={ink.rim} width={180} height={76} />
      </node>
      <Score name="targetInfo" x={216} />
      <List top={86} height={420} width={ROW.width} gap={10}>
        <Panel ground="row" name="bout" {...ROW}>
          <Half half={1} />
          <IconButton name="btnReport" icon="ui:icon-histogram" y={-34} scale={0.62} />
          <Half half={2} />
        </Panel>
      </List>
      <GoodsRow name="prize" bottom={18} width={660} cell={88} gap={16} align="center" />
    </Panel>
    <node name="btns" y={-180}>
      <SignButton name="btnBack" sign="back" x={-300} />
      <TextButton name="btnConfirm" tid="OK" width={260} height={72} />
    </node>
  </node>
);
