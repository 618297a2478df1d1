import { convertNum, EXlsName, gd, getTxt, gui, gutil_char, gxls, sprintf_g } from '@/game';
import { CountdownView, fill, part, UIBase } from '@/ui';
import {
  Bar,
  Countdown,
  full,
  Glow,
  IconButton,
  ink,
  Motes,
  Note,
  outlined,
  ref,
  size,
  Sprite,
  Text,
  TextButton,
  Title,
} from '@/ui/kit';
import { EFightType } from '@/battle/sim/kinds/fightTypes';
import { EFormationType } from '@/cards/formation/formationTypes';
import { cardRowOf } from '@/cards/cardValues';
import { Figure, FigureView } from '@/cards/kit/figure';
import { getSpineUrl } from '@/config/lookups/figure';
import { ECardSpineUrl } from '@/core/constants/assetNames';
import { EFunId, EGender } from '@/core/constants/gameCodes';
import { GoodsRow, GoodsRowView } from '@/items/kit';
import { userMgr } from '@/player/userMgr';
import { ESymyEventType, type SymyEvent } from '../shenYuanTypes';
import { bossCardOf, eventNameOf, eventRowOf, findPictures, rewardsOf, TRADER_CARD } from './eventLooks';
import { enemyHealth, isFight, isMonster } from './exploreRules';

const { PLAYER, REWARD, LI_BAO, SILVER_BOX, GOLD_BOX } = ESymyEventType;

const FIGURE = ECardSpineUrl.NORMAL;
const PLAIN_MODEL = 'nanzhu';

/** What the action button says. */
const actions: Partial<Record<ESymyEventType, string>> = {
  [REWARD]: 'ABYSS_TAKE',
  [LI_BAO]: 'ABYSS_TRADE',
  [SILVER_BOX]: 'ABYSS_KEEP',
  [GOLD_BOX]: 'ABYSS_KEEP',
};

/** The figure of whoever stands in the way, as the path of its skeleton. */
function figureOf(type: ESymyEventType, { data = {} }: SymyEvent): string {
  if (type === PLAYER) return getSpineUrl(FIGURE, data.player?.clothes, data.player?.gender ?? EGender.MALE);
  if (type === LI_BAO) return FIGURE + (cardRowOf(TRADER_CARD)?.cardModel ?? PLAIN_MODEL);
  return isMonster(type) ? FIGURE + (bossCardOf(data.monsterTeam)?.cardModel ?? PLAIN_MODEL) : '';
}

const powerOf = ({ data = {} }: SymyEvent): number =>
  data.monsterTeam ? gxls.getter.calcMonsterTeamCE(data.monsterTeam) : (data.player?.ce ?? 0);

export interface EventActions {
  act: () => void;
  sign: () => void;
  bypass: () => void;
}

/** What the player has met, and what can be done about it. */
export class EventPanelView extends UIBase {
  figure!: FigureView;
  spoils!: GoodsRowView;

  bind({ act, sign, bypass }: EventActions): void {
    fill(this, { btnAct: act, btnSign: sign, btnBypass: bypass });
  }

  /** Without an event there is nothing to see. */
  show(event: SymyEvent | undefined): void {
    const row = eventRowOf(event?.id);
    this.node.active = !!row;
    if (!event || !row) return this.figure.showPath('');
    const { eventType: type } = row;
    const fights = isFight(type);
    const picture = findPictures[type];
    fill(this, {
      name: type === PLAYER ? (event.data?.player?.name ?? '') : eventNameOf(event.id),
      rule: getTxt(EXlsName.TXT_DESC, row.txtDesc, isMonster(type) ? 'rule' : 'desc'),
      power: { show: fights, text: fights ? sprintf_g('ABYSS_POWER', convertNum(powerOf(event))) : '' },
      picture: { show: !!picture, frame: picture ?? null },
      health: fights,
      btnInfo: { show: fights, click: () => this.showEnemy(event) },
      btnAct: { tid: actions[type] ?? 'ABYSS_FIGHT' },
    });
    this.figure.showPath(figureOf(type, event));
    this.spoils.node.active = !fights;
    this.spoils.show(rewardsOf(row));
    if (fights) this.showHealth(event, type);
    this.showFailure(event);
  }

  private showHealth({ data = {} }: SymyEvent, type: ESymyEventType): void {
    const hp = enemyHealth(data);
    fill(this, {
      bar: { progress: hp / Math.max(1, data.maxHp ?? 0) },
      'bar/txt': sprintf_g(type === PLAYER ? 'LYSHENYUANEXPLORE_5' : 'LYSHENYUANEXPLORE_7', convertNum(hp)),
    });
  }

  /** After a defeat the enemy rests. The player can ask the team for help, or go around it. */
  private showFailure({ coldEndTs = 0, isSign = false }: SymyEvent): void {
    const isResting = coldEndTs > gd.sysTs;
    fill(this, {
      failure: coldEndTs > 0,
      countdown: isResting,
      btnSign: { tid: isSign ? 'ABYSS_SIGNED' : 'ABYSS_SIGN', grey: isSign },
    });
    if (!isResting) return;
    const hide = () => fill(this, { countdown: false });
    part(this, 'countdown', CountdownView).until(coldEndTs, { template: gutil_char('ABYSS_RESTS'), onEnd: hide });
  }

  private showEnemy({ data = {} }: SymyEvent): void {
    const { player, monsterTeam } = data;
    if (player?.uid) userMgr.requestOtherUser(player.uid, EFormationType.DEFAULT, false, true, EFunId.SYMY);
    else if (monsterTeam) gui.openLayer('lyMonsterInfo', { monsterTeam, cb: false, fightType: EFightType.SYMY_EVENT });
  }
}

/** Whoever is met stands in the scene. What can be done about it lies below, at the player's thumb. */
export const EventPanel = () => (
  <node name="event" {...full}>
    <EventPanelView figure={ref('./figure', FigureView)} spoils={ref('goods', GoodsRowView)} />
    <Glow color="#8ff0e4" width={640} height={640} y={180} />
    <node name="picture" width={300} height={300} y={150}>
      <Sprite />
    </node>
    <Figure y={-30} scale={0.7} />
    <Motes color="#b8fff0" reach={300} y={130} />
    <node name="deeds" bottom={216} width={720} height={400} safe>
      <node y={138} width={560} height={108}>
        <Sprite frame="ui:tip-band" />
      </node>
      <Title name="name" y={154} size={size.name} width={400} height={56} />
      <Text name="power" y={110} size={size.small} width={420} height={32} />
      <IconButton name="btnInfo" icon="ui:icon-spyglass" tid="ABYSS_ENEMY" x={300} y={150} />
      <node name="health" y={62}>
        <Bar look="red" width={430} text="" />
      </node>
      <GoodsRow name="goods" y={58} width={560} cell={84} gap={14} align="center" />
      <Note name="rule" y={-8} color={ink.text} width={600} height={60} {...outlined} />
      <TextButton name="btnAct" y={-84} width={256} height={80} />
      <node name="failure" y={-84}>
        <TextButton name="btnSign" tid="ABYSS_SIGN" metal="jade" x={-236} width={196} height={60} />
        <TextButton name="btnBypass" tid="ABYSS_BYPASS" metal="plain" x={236} width={196} height={60} />
        <Countdown y={-90} anchorX={0.5} />
      </node>
    </node>
  </node>
);
