import { convertNum, gxls, type Success } from '@/game';
import { Component, fill, type Node, part, stopTweens, tween } from '@/ui';
import { ink, type Place, size, Sprite, Text, TextButton } from '@/ui/kit';
import { EFormationType } from '@/cards/formation/formationTypes';
import { PfPlayerModelBig, PlayerFigure } from '@/player/head';
import { levelNameOf } from '@/player/levelName';
import { userMgr } from '@/player/userMgr';
import { EArenaParamType } from '../../trials/trialTypes';
import type { LLArenaProto } from '../arenaProto';

export type Rival = NonNullable<Success<typeof LLArenaProto.GETLLPKLIST>['data']['list']>[number];

/** The figures stand in the arena at this size. */
const FIGURE = 0.3;
/** The actor whose picture faces the other way. */
const FACING_LEFT = 1002;
const SHADOW = { width: 90, height: 54, longest: 260 };

/** 0 for an opponent who is worth much, 1 for an equal and 2 for an easy one. */
function tierOf(ownScore: number, score: number): number {
  const [[low = 14, high = 16] = []] = gxls.getter.getArenaConfig('purpleAddLimit') ?? [];
  const gain = gxls.getter.getArenaScore(ownScore, score, EArenaParamType.LI_LIAN_INCREASE);
  if (gain > high) return 0;
  return gain >= low ? 1 : 2;
}

export class RivalCardView extends Component {
  /** `ownPower` sets the length of the shadow, which tells how strong the opponent is. */
  show(rival: Rival, own: { score: number; power: number }, onChallenge: () => void): void {
    const { userInfo = {}, score = 0, ce = 0 } = rival;
    const { uid = '', name = '', lv, clothes, gender, model } = userInfo;
    const tier = tierOf(own.score, score);
    fill(this, {
      cloth: { frame: `arena:cloth-${tier}`, click: () => userMgr.requestOtherUser(uid, EFormationType.PVP) },
      ribbon: { frame: `arena:ribbon-${tier}` },
      slab: { frame: `arena:slab-${tier}` },
      userName: [...name].join('\n'),
      lv: levelNameOf(lv),
      score: convertNum(score),
      power: convertNum(ce),
      btnDuel: onChallenge,
    });
    const figure = part(this, 'pfPlayerModelBig', PfPlayerModelBig);
    figure.init({ clothes, gender });
    figure.fadeIn();
    figure.node.scaleX = model?.actor === FACING_LEFT ? FIGURE : -FIGURE;
    this.castShadow(part(this, 'shadow'), Math.min(2, ce / Math.max(1, own.power)));
  }

  /** The shadow falls on the sand before its owner comes in. */
  private castShadow(shadow: Node, strength: number): void {
    stopTweens(shadow);
    shadow.width = SHADOW.width;
    tween(shadow)
      .to(0.4, { width: SHADOW.width + ((SHADOW.longest - SHADOW.width) * strength) / 2 }, { easing: 'quadOut' })
      .start();
  }
}

/** An opponent before his banner. */
export const RivalCard = (place: Place) => (
  <node name="rival" width={166} height={400} {...place}>
    <RivalCardView />
    <node name="cloth" y={50} width={166} height={300}>
      <Sprite />
    </node>
    <node name="shadow" y={-70} width={SHADOW.width} height={SHADOW.height}>
      <Sprite frame="ui:shadow" />
    </node>
    <PlayerFigure x={14} y={-78} scale={FIGURE} />
    <node name="ribbon" x={-60} y={98} width={38} height={190}>
      <Sprite />
    </node>
    <Text name="userName" x={-60} y={106} size={size.note} bold width={34} height={176} />
    <node name="slab" y={-136} width={166} height={104}>
      <Sprite />
    </node>
    <Text name="lv" y={-102} size={size.note} width={154} height={28} wrap={false} />
    <Text name="score" y={-132} size={size.small} color={ink.gold} bold width={154} height={30} wrap={false} />
    <node x={-54} y={-164} width={24} height={24}>
      <Sprite frame="ui:icon-swords-emblem" />
    </node>
    <Text name="power" x={10} y={-164} size={size.small} width={104} height={30} wrap={false} />
    <TextButton small name="btnDuel" tid="PFLLARENANORMALMAIN_25" y={-222} width={150} />
  </node>
);
