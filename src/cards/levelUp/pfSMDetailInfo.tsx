import { convertNum, EXlsName, getTxt, gui, gutil_char } from '@/game';
import { copyNode, fill, part, showRows, UIBase } from '@/ui';
import { ink, Layout, Note, Panel, type Place, SignButton, size, Sprite, Text, Title } from '@/ui/kit';
import { UserEvent } from '@/player/userEvents';
import { userMgr } from '@/player/userMgr';
import { smCardPublicAsset } from '../art/smCardPublicAsset';
import { chooseCamp } from '../camp/chooseCamp';
import { SMCardEvent } from '../cardEvents';
import { cardMgr } from '../cardMgr';
import { CAMPTYPE } from '../cardTypes';
import { cardRowOf } from '../cardValues';
import { STARS_IN_ROW, starTier } from '../cells/starRow';
import type { SMCard } from '../store/smCard';
import { LYDETAIL_TYPE, MAIN_ATTRS } from './attrSections';
import { breakLevels } from './levelRules';
import { AttrEffect, PfAttrEffect } from './pfAttrEffect';

/** The size of a star or pip, and the width up to the career's text, into which all pips have to fit. */
const MARK = 28;
const PIPS_WIDTH = 170;

/** Sums up a card: level, stars, breakthroughs, career, camp and the four main attributes. */
export class PfSMDetailInfo extends UIBase {
  private _card: SMCard | undefined;
  private _values: number[] = [];

  override onInit(): void {
    // The player's level sets the highest level of the cards.
    this.on([SMCardEvent.FIRST_SAINT_SEEN, UserEvent.USERINFO_CHANGE], () => this._card && this.refreshMsg(this._card));
  }

  /** Showing the same card again floats its gains. */
  show(card: SMCard): void {
    const values = MAIN_ATTRS.map((key) => card.attr[key] ?? 0);
    if (card === this._card) this.showGains(values.map((value, index) => value - this._values[index]));
    this._card = card;
    this._values = values;
    const names = gutil_char<string[]>('CardAttr');
    MAIN_ATTRS.forEach((key, index) =>
      fill(this, { [`${key}/title`]: names[index], [`${key}/tNumber`]: convertNum(values[index]) }),
    );
    this.refreshMsg(card);
    this.showProgress(card);
  }

  private showGains(gains: readonly number[]): void {
    if (!this.node.activeInHierarchy || gains.some((gain) => gain < 0) || !gains.some(Boolean)) return;
    const titles = gutil_char<string[]>('CardAttr');
    const effect = copyNode(part(this, 'pfAttrEffect'));
    this.node.addChild(effect);
    effect.active = true;
    effect.getComponent(PfAttrEffect)!.showAttrEffect(gains.map((number, index) => ({ title: titles[index], number })));
  }

  private refreshMsg(card: SMCard): void {
    const text = (column: string) => getTxt(EXlsName.TXT_CARD, cardRowOf(card.id)?.txtCard, column);
    fill(this, {
      tLv: `${gutil_char('sameless_72')}${card.lv}/${userMgr.cardLimitLv}`,
      careerIcon: { frame: smCardPublicAsset.getCareerTagIcon(card.career) },
      tCareer1: text('career'),
      tCareer2: text('career2'),
      'rMsg/tipNode': card.camp === CAMPTYPE.SHENG,
      'rMsg/sIcon': {
        frame: smCardPublicAsset.getCampIcon2(card.subCamp || card.camp),
        dot: cardMgr.tempFirstCardsReds.includes(card.uniqueId),
        click: () => chooseCamp(card),
      },
      btnAttrDetail: () =>
        gui.openLayer('lyDetailAttr', { type: LYDETAIL_TYPE.SMCARD, data: { id: card.uniqueId, card } }),
    });
  }

  /** The stars of the present colour, unlit where the card can still reach them, and one pip for each breakthrough. */
  private showProgress({ star, maxStar, lv }: SMCard): void {
    const { tier, lit } = starTier(star);
    const reachable = Math.min(STARS_IN_ROW, Math.max(maxStar, star) - (tier - 1) * STARS_IN_ROW);
    this.showMarks(
      'starsNode',
      Array.from({ length: reachable }, (_, index) => smCardPublicAsset.getStarIcon(index < lit ? tier : 0)),
    );
    const levels = breakLevels();
    this.showMarks(
      'pips',
      levels.map((level) => (lv >= level ? 'ui:pip-on' : 'ui:pip')),
      Math.min(MARK, PIPS_WIDTH / levels.length),
    );
  }

  private showMarks(name: string, frames: readonly (string | null)[], size = MARK): void {
    const row = part(this, name);
    showRows(row, frames, (mark, frame) => {
      mark.width = mark.height = size;
      fill(mark, { '.': { frame } });
    });
  }
}

const Marks = ({ name, x }: { name: string; x: number }) => (
  <node name={name} x={x} y={-22} anchorX={0} height={28}>
    <Layout />
    <node width={MARK} height={MARK}>
      <Sprite />
    </node>
  </node>
);

/** The card info block, 640 × 200 units. */
export const DetailInfo = (place: Place) => (
  <node name="pfSMDetailInfo" width={640} height={200} {...place}>
    <PfSMDetailInfo />
    <node name="lMsg" x={-320} y={56}>
      <Title name="tLv" align="left" y={18} width={250} height={44} size={size.heading} />
      <Marks name="starsNode" x={0} />
      <Marks name="pips" x={152} />
    </node>
    <node name="rMsg" x={0} y={56}>
      <node name="careerIcon" x={26} y={20} width={36} height={36}>
        <Sprite />
      </node>
      <Text name="tCareer1" x={52} y={20} align="left" width={180} height={36} />
      <Note name="tCareer2" x={8} y={-22} align="left" width={240} height={48} size={size.note} lineHeight={22} />
      <node name="sIcon" x={288} width={64} height={64}>
        <Sprite />
      </node>
      <node name="tipNode" x={310} y={-24} width={28} height={28}>
        <Sprite frame="ui:sign-refresh" />
      </node>
    </node>
    {MAIN_ATTRS.map((key, index) => (
      <Panel name={key} ground="soft" x={index % 2 ? 112 : -180} y={index < 2 ? -20 : -72} width={280} height={46}>
        <node x={-114} width={30} height={30}>
          <Sprite frame={`ui:attr-${key}`} />
        </node>
        <Note name="title" x={-90} align="left" width={116} height={32} />
        <Text name="tNumber" x={128} align="right" width={100} height={34} color={ink.text} />
      </Panel>
    ))}
    <SignButton name="btnAttrDetail" sign="search" x={290} y={-46} />
    <AttrEffect y={400} />
  </node>
);
