import { convertNum, gutil_char } from '@/game';
import { fill, part } from '@/ui';
import { setInfoLittleCard } from '@/cards/cells';
import { EFormationType, FormationLength } from '@/cards/formation/formationTypes';
import { PfHeadInfo, PlayerHead } from '@/player/head';
import { UIComponentBase } from '@/ui/frame/base/uiComponentBase';
import { ink, LittleCard, Panel, type Place, size, Sprite, Text } from '@/ui/kit';
import { XdzdSide, type XdzdMatchSide } from '../xdzdProto';

interface SideOptions {
  side: XdzdSide;
  info: XdzdMatchSide | undefined;
  /** The winner's uid, or nothing while the result is hidden. */
  win?: string;
}

/** Each side has the colour of its spectators' lamps, and its name an outline in the same hue. */
export const SIDE_COLORS = ['#a9b8ff', '#ffb98a'];
const OUTLINES = ['#4a4881', '#9c4b35'];
const SEAL_X = 102;
/** The cards stand in two rows of three. */
const placeOf = (index: number) => ({ x: 84 * ((index % 3) - 1), y: index < 3 ? -28 : -108 });

/** One side of the match: the player and the team. */
export class PfXDZDGuessSide extends UIComponentBase {
  reset({ side, info = {}, win }: SideOptions): void {
    const { userInfo = {}, ce = 0, formations = [] } = info;
    part(this, 'pfHeadInfo', PfHeadInfo).init(userInfo);
    fill(this, {
      lb_name: userInfo.uid ? (userInfo.name ?? '') : gutil_char('PFXDZDGUESS_19'),
      lb_ce: convertNum(ce),
      cardPanel: formations.length > 0,
      img_result: !!win,
    });
    const hasWon = win === userInfo.uid;
    fill(this, {
      'img_result/seal': { grey: !hasWon },
      'img_result/txt': { tid: hasWon ? 'PFLLARENANORMALDATA_5' : 'PFLLARENANORMALDATA_6' },
    });
    part(this, 'img_result').x = side === XdzdSide.left ? -SEAL_X : SEAL_X;
    part(this, 'cardPanel').children.forEach((slot, index) => {
      const card = formations.find(({ position }) => position === index + 1);
      const cell = part(slot, 'pfLittleCard');
      cell.active = !!card;
      if (card) setInfoLittleCard(cell, card);
    });
  }
}

export const GuessSide = ({ side, ...place }: Place & { side: XdzdSide }) => (
  <node name="pfXDZDGuessSide" width={340} height={312} {...place}>
    <PfXDZDGuessSide />
    <Panel ground="soft" top={0} bottom={0} left={0} right={0} />
    <node top={0} width={300} height={6}>
      <Sprite frame="ui:glow" color={SIDE_COLORS[side]} />
    </node>
    <PlayerHead x={-110} y={96} scale={0.9} canTouch formationType={EFormationType.PVP} />
    <Text
      name="lb_name"
      x={-52}
      y={114}
      align="left"
      size={size.body}
      bold
      outline={3}
      outlineColor={OUTLINES[side]}
      width={208}
      height={38}
    />
    <node x={-40} y={74} width={26} height={26}>
      <Sprite frame="ui:icon-swords-emblem" />
    </node>
    <Text name="lb_ce" x={-20} y={74} align="left" size={size.small} color={ink.gold} width={150} height={32} />
    <node name="cardPanel">
      {Array.from({ length: FormationLength }, (_, index) => (
        <node {...placeOf(index)} width={80} height={80}>
          <Sprite frame="ui:cell-shade" />
          <LittleCard scale={0.7} active={false} />
        </node>
      ))}
    </node>
    <node name="img_result" y={30} width={70} height={70} angle={8}>
      <node name="seal" width={70} height={70}>
        <Sprite frame="ui:seal" />
      </node>
      <Text name="txt" bold color={ink.onRed} width={60} height={42} />
    </node>
  </node>
);
