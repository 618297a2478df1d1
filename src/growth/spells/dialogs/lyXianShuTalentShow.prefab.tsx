/*
 * Celebrates a new talent of a spell with a ribbon, the spell's picture and the talent's text. The
 * caller passes the finished star and the talent, and only the spell's name and picture are looked
 * up, so the message doesn't depend on the star that the spell has by now.
 */
import { sprintf_g } from '@/game';
import { fill, type Layers, UIBase } from '@/ui';
import { Emblem, Enter, ink, Note, Panel, ResultRibbon, size, Skeleton, Sprite, Text } from '@/ui/kit';
import { numToChn } from '@/core/text/chineseNumber';
import { spellIcon } from '../spellLooks';
import { getXianShuTalentTxt } from '../talentTexts';
import { xianShuMgr } from '../xianShuMgr';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    /** `star` is the star that was completed. */
    lyXianShuTalentShow: { id: number; star: number; talent: number };
  }
}

/** Reveals a talent that has just been unlocked. */
class LyXianShuTalentShow extends UIBase {
  override init({ id, star, talent }: Layers['lyXianShuTalentShow']): void {
    const spell = xianShuMgr.getXianShuItem(id);
    if (!spell) return;
    fill(this, {
      title: sprintf_g('LYXSTALENTSHOW_0', spell.name, numToChn(star)),
      picture: { frame: spellIcon(spell) },
      talent: getXianShuTalentTxt(talent),
    });
  }
}

/**
 * The circle and the emblem share y 80, so the effect is centred on the picture. The picture pops
 * in without a delay and the text panel has one of 0.25, so the talent comes second.
 */
export default (
  <node name="lyXianShuTalentShow">
    <LyXianShuTalentShow />
    <node y={80} scale={1.2} opacity={140}>
      <Skeleton path="spine/fx/circle.violet" animation="chuxian|xuanhuan" />
    </node>
    <ResultRibbon y={380} width={660} />
    <Emblem color="#aab6ff" y={80}>
      <node name="picture" width={250} height={250}>
        <Sprite />
        <Enter from="pop" />
      </node>
    </Emblem>
    <Panel ground="dialog" y={-240} width={620} height={110}>
      <Enter delay={0.25} />
      <Text name="talent" size={size.large} color={ink.good} width={570} height={80} />
    </Panel>
    <Note tid="LYALERT_0" y={-360} />
  </node>
);
