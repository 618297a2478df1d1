import { fill, hasMedal, medalOf, type Node, part, type TileNode, tween } from '@/ui';
import { Bar, Glow, ink, type Place, size, Skeleton, Sprite, Text, Title } from '@/ui/kit';
import { PfHeadInfo, PlayerHead } from '@/player/head';
import { serverNameOf } from '@/ranks/kit';
import { sprintf_g } from '@/game';
import { zmIconById } from '../../../sectHelpers';
import { CityStars, showCityStars } from '../cityStars';
import { healthText } from '../healthText';
import { EWMZBCityState, type MapCity } from './mapCities';

/** Where a city's windows are, in the order in which they go out, the last one first. */
const WINDOWS = [
  [36, -54], [-36, -54], [62, -54], [-62, -54], [0, -4], [28, -4], [-28, -4], [11, 38], [-11, 38],
] as const; // prettier-ignore

/** A city with its crest and place, 250 units wide. Its lit windows are the guard that is left. */
export const CityTower = (place: Place) => (
  <node name="city" width={250} height={350} scale={1.12} {...place}>
    <node name="shaken" y={42}>
      <node name="picture" width={240} height={240}>
        <Sprite />
      </node>
      <node name="windows">
        {WINDOWS.map(([x, y]) => (
          <node x={x} y={y} width={30} height={30}>
            <Sprite frame="warCities:window" />
          </node>
        ))}
      </node>
      <node name="ward" y={-10} scale={0.9}>
        <Skeleton path="spine/fx/aura.azure" />
      </node>
      <node name="attack" y={-40} scale={0.5} active={false}>
        <Skeleton path="spine/fx/flames.cinnabar" />
      </node>
      <node name="strike" y={20} scale={0.8} active={false}>
        <Skeleton path="spine/fx/thunder.azure" />
      </node>
    </node>
    <node name="badge" x={-92} y={130} width={56} height={56}>
      <Glow color="#ffc890" width={110} />
      <Sprite frame="ui:icon-crossed-swords.gold" />
    </node>
    <node name="rankBox" x={92} y={130} width={54} height={54}>
      <node name="imgRank" width={54} height={54}>
        <Sprite />
      </node>
      <Title name="lbRank" size={size.large} />
    </node>
    <node name="plate" y={-112} width={250} height={92}>
      <Sprite frame="ui:row" />
      <node name="logo" left={6} width={52} height={60}>
        <Sprite />
      </node>
      <PlayerHead left={6} scale={0.48} />
      <Text name="name" align="left" left={62} top={6} size={size.small} bold width={182} height={30} />
      <Text name="server" align="left" left={62} top={34} size={size.note} color={ink.faint} width={186} height={26} />
      <Bar name="hpBar" look="red" left={62} bottom={10} width={102} />
      <Text name="hp" align="right" right={8} bottom={6} size={size.note} color={ink.gold} width={74} height={24} />
    </node>
    <CityStars y={-52} star={24} />
  </node>
);

const pictureOf = ({ isBoss, state, skinID }: MapCity) => {
  if (isBoss) return 'warCities:lair';
  if (state === EWMZBCityState.Dead) return 'warCities:ruin';
  return `warCities:city${skinID}-${state === EWMZBCityState.Sick ? 1 : 0}`;
};

/** Sets the crest, name, stars and hit points that a city has on the map and in the own panel. */
export function fillCityPlate(whole: Node | TileNode, city: MapCity): void {
  const { isBoss, iconID, name, sid, cityLV, residueCityHp, cityHP } = city;
  fill(whole, {
    logo: { frame: isBoss ? 'ui:icon-dragon-head.cinnabar' : zmIconById(iconID) },
    name,
    server: isBoss ? '' : sprintf_g('LYWMZBCITYMAP_20', serverNameOf(sid), sid),
    hp: healthText(residueCityHp, cityHP),
    hpBar: { progress: cityHP ? residueCityHp / cityHP : 0 },
  });
  showCityStars(part(whole, 'starParent'), Math.floor(cityLV / 10));
}

export function drawCity(cell: Node, city: MapCity, onTap: () => void): void {
  const { state, rank, isJmMaxHurt, maxHurtMember: champion, isBoss, residueCityHp, cityHP } = city;
  fillCityPlate(cell, city);
  fill(cell, {
    logo: !champion,
    pfHeadInfo: !!champion,
    server: champion ? { text: champion.name, color: ink.gold } : { color: ink.faint },
  });
  if (champion) part(cell, 'pfHeadInfo', PfHeadInfo).init(champion);
  const lit = isBoss || !cityHP ? 0 : Math.ceil((WINDOWS.length * residueCityHp) / cityHP);
  part(cell, 'windows').children.forEach((window, index) => (window.active = index < lit));
  fill(cell, {
    '.': onTap,
    picture: { frame: pictureOf(city) },
    ward: state === EWMZBCityState.Invincible,
    badge: isJmMaxHurt,
    rankBox: rank > 0,
    imgRank: medalOf(rank),
    lbRank: hasMedal(rank) ? '' : rank,
  });
}

/** Lets a city tremble under a strike. */
export function shakeCity(cell: Node): void {
  const shaken = part(cell, 'shaken');
  let chain = tween(shaken);
  for (const x of [8, -8, 6, -6, 3, 0]) chain = chain.to(0.05, { x });
  chain.start();
}
