import cardCell from '@/cards/art/pfCardItemSpine.prefab';
import { FormationLength } from '@/cards/formation/formationTypes';
import { PlayerFigure } from '@/player/head';
import {
  Backdrop,
  Bar,
  full,
  Glow,
  IconButton,
  ink,
  Motes,
  Note,
  Panel,
  ref,
  Rich,
  size,
  Skeleton,
  Sprite,
  Text,
  TextButton,
  Title,
  TITLE_BAR,
  TitleBar,
} from '@/ui/kit';
import { CityStars } from '../cityStars';
import { LyWMZBFight } from './lyWMZBFight';

const FOOT = 440;

/** Before the gate of a city: its next defender, and the player's team at the foot. */
export default (
  <node name="lyWMZBFight" {...full}>
    <LyWMZBFight
      figure={ref('pfPlayerModelBig')}
      beast={ref('beast', Skeleton)}
      hit={ref('hit', Skeleton)}
      blast={ref('blast', Skeleton)}
      harm={ref('harm')}
    />
    <Backdrop scene="allianceCity" />
    <node name="stage" top={TITLE_BAR + 118} bottom={FOOT + 20} left={0} right={0} safe>
      <Glow name="glow" color="#ff8a6a" width={620} y={0} />
      <Motes color="#ff9a7a" reach={280} />
      <node name="ruin" width={520} height={520}>
        <Sprite frame="warCities:ruin" />
      </node>
      <node name="enemy" bottom={92}>
        <PlayerFigure scale={0.56} />
        <node name="beast" scale={0.56}>
          <Skeleton animation="Relax" />
        </node>
      </node>
      <node name="hit" y={10} scale={1.1} active={false}>
        <Skeleton path="spine/fx/slash.gold" />
      </node>
      <node name="blast" y={10} scale={0.9} active={false}>
        <Skeleton path="spine/fx/burst.ember" />
      </node>
      <Title name="harm" y={60} size={size.title} color="#fff1c8" outline={4} outlineColor="#6b1f1a" opacity={0} />
      <node name="enemyPanel" bottom={4} width={560} height={92}>
        <Panel ground="soft" {...full} />
        <Text name="enemyName" align="left" left={20} top={8} bold width={260} height={34} />
        <Text name="enemyLv" align="right" right={20} top={10} size={size.small} width={240} height={30} />
        <Bar name="guard" look="red" text="" left={20} bottom={12} width={380} />
        <Text
          name="enemyCe"
          align="right"
          right={20}
          bottom={10}
          size={size.small}
          color={ink.gold}
          width={140}
          height={30}
        />
        <Text name="beastNote" align="left" left={20} bottom={12} size={size.small} width={520} height={30} />
      </node>
      <node name="end" bottom={10} width={620} height={80}>
        <Title tid="LYWMZBCITYMAP_44" size={size.heading} width={620} height={70} />
      </node>
    </node>

    <node name="cityPanel" top={TITLE_BAR + 8} width={696} height={104} safe>
      <Panel ground="soft" {...full} />
      <node name="logo" left={14} width={76} height={86}>
        <Sprite />
      </node>
      <Text name="name" align="left" left={106} top={10} size={size.large} bold width={300} height={38} />
      <Text
        name="server"
        align="left"
        left={106}
        top={52}
        size={size.small}
        color={ink.faint}
        width={206}
        height={30}
      />
      <CityStars left={318} top={52} star={26} />
      <Text
        name="hp"
        align="right"
        right={20}
        top={12}
        size={size.large}
        bold
        color={ink.gold}
        width={200}
        height={38}
      />
      <Bar name="hpBar" look="red" right={20} bottom={18} width={210} />
    </node>

    <Panel name="foot" bottom={16} width={688} height={FOOT} safe>
      <Text name="ownCe" top={14} size={size.large} bold color={ink.gold} width={420} height={40} />
      <node name="team" top={66} width={672} height={180}>
        {Array.from({ length: FormationLength }, (_, index) => (
          <node name={`slot${index}`} x={(index - 2.5) * 111} scale={0.56}>
            {index === 0 && cardCell}
          </node>
        ))}
      </node>
      <Rich name="stamina" bottom={158} size={size.body} width={420} height={38} />
      <Note name="refill" bottom={130} width={420} height={30} />
      <IconButton name="btnRecord" icon="ui:icon-notebook" tid="LYWMZBCITYMAP_39" left={40} bottom={60} />
      <TextButton name="btnFight" tid="WMZB_ATTACK" bottom={28} width={320} height={92} />
      <IconButton name="btnReward" icon="ui:icon-swap-bag" tid="WMZB_SPOILS" right={40} bottom={60} />
    </Panel>
    <TitleBar />
  </node>
);
