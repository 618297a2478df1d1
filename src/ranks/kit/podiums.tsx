import { Enter, Glow, ink, Note, Panel, type Place, type PrefabChildren, size, Sprite, Text } from '@/ui/kit';
import { Figure } from '@/cards/kit';
import { PlayerFigure, PlayerHead, TitleBadge } from '@/player/head';
import { PfTop3Rank3, PfTop3RankCard, PfTop3RankZhuXian } from './podiumViews';
import { LikeButton, PowerMark } from './rankRows';

/** The winner stands in the middle and highest. `y` is the top of the pedestal, and `scale` applies to its holder. */
const SLOTS = [
  { place: 2, x: -228, y: -44, scale: 0.86, light: '#cfe4ff' },
  { place: 3, x: 228, y: -58, scale: 0.86, light: '#ffb98a' },
  { place: 1, x: 0, y: -12, scale: 1, light: '#ffe2a0' },
];
const HEIGHT = 500;

interface Holder {
  /** Builds the content that stands on a pedestal, with its feet at the origin. */
  above(): PrefabChildren;
  /** The pedestal's last line. */
  below?(): PrefabChildren;
}

const Podium = ({ above, below, children, ...place }: Place & Holder & { children: PrefabChildren }) => (
  <node name="podium" width={720} height={HEIGHT} {...place}>
    {children}
    {SLOTS.map(({ place: rank, x, y, scale, light }) => (
      <node name={String(rank)} x={x} y={y}>
        <Enter delay={(3 - rank) * 0.08} />
        <Glow color={light} y={110} width={360 * scale} />
        <node name="withoutNode" y={80} width={130} height={130} opacity={90}>
          <Sprite frame="ui:icon-meditation" />
        </node>
        <Panel ground={rank === 1 ? 'framed' : 'row'} anchorY={1} width={216} height={HEIGHT / 2 + y - 4} />
        <Text name="lbRankDesc" y={-26} size={size.small} color={light} width={196} height={30} />
        <Text name="userName" y={-60} bold width={196} height={34} />
        <node name="holder" active={false}>
          <node scale={scale}>{above()}</node>
          <PowerMark x={-62} y={-104} />
          <Text name="lbDesc" y={-104} size={size.note} color={ink.gold} width={200} height={54} />
          <node y={-156}>{below?.()}</node>
        </node>
        <node x={-84} y={22} width={56} height={56}>
          <Sprite frame={`ui:rank-${rank}`} />
        </node>
        <node name="touch" y={80} width={200} height={320} />
      </node>
    ))}
  </node>
);

const Champion = () => (
  <node>
    <PlayerFigure scale={0.31} />
    <TitleBadge x={20} y={26} scale={0.8} />
  </node>
);

/** The three leading players. */
export const PlayerPodium = ({ likes = false, ...place }: Place & { likes?: boolean }) => (
  <Podium above={Champion} below={() => likes && <LikeButton beside />} {...place}>
    <PfTop3RankZhuXian />
  </Podium>
);

/** The three leading cards, each with its owner. */
export const CardPodium = (place: Place) => (
  <Podium above={() => <Figure scale={0.42} />} below={() => <PlayerHead y={4} scale={0.48} canTouch />} {...place}>
    <PfTop3RankCard />
  </Podium>
);

const Crest = () => (
  <node name="icon" y={96} width={170} height={170}>
    <Sprite />
  </node>
);

/** The three leading sects. */
export const SectPodium = (place: Place) => (
  <Podium above={Crest} below={() => <Note name="serverName" width={196} height={30} />} {...place}>
    <PfTop3Rank3 />
  </Podium>
);
