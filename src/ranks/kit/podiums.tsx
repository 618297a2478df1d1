import { Enter, Glow, ink, Panel, type Place, type PrefabChildren, size, Sprite, Text } from '@/ui/kit';
import { Figure } from '@/cards/kit';
import { PlayerFigure, PlayerHead, TitleBadge } from '@/player/head';
import { PfTop3Rank3, PfTop3RankCard, PfTop3RankZhuXian } from './podiumViews';
import { LikeButton, PowerMark } from './rankRows';

/** The winner stands in the middle and highest. `rise` adds to the plinth's height, and `scale` applies to its holder. */
const SLOTS = [
  { place: 2, x: -228, rise: 12, scale: 0.86, light: '#cfe4ff' },
  { place: 3, x: 228, rise: 0, scale: 0.86, light: '#ffb98a' },
  { place: 1, x: 0, rise: 36, scale: 1, light: '#ffe2a0' },
];
/** The room above the highest plinth. */
const FIGURES = 262;
/** The height of the lowest plinth with title, name and score, and what a last line adds to it. */
const [PLINTH, LAST_LINE] = [136, 52];
const TOP_RISE = Math.max(...SLOTS.map(({ rise }) => rise));

interface PodiumProps extends Place {
  /** Builds the content that stands on a plinth, with its feet at the origin. */
  above(): PrefabChildren;
  /** The plinth's last line. Without one the podium is lower. */
  below?: () => PrefabChildren;
  children: PrefabChildren;
}

function Podium({ above, below, children, ...place }: PodiumProps) {
  const lowest = PLINTH + (below ? LAST_LINE : 0);
  const height = FIGURES + TOP_RISE + lowest + 4;
  return (
    <node name="podium" width={720} height={height} {...place}>
      {children}
      {SLOTS.map(({ place: rank, x, rise, scale, light }) => {
        // The lines spread over a higher plinth, so that each plinth is full.
        const line = (depth: number) => -Math.round((depth * (lowest + rise)) / lowest);
        return (
          <node name={String(rank)} x={x} y={height / 2 - FIGURES - TOP_RISE + rise}>
            <Enter delay={(3 - rank) * 0.08} />
            <Glow color={light} y={110} width={360 * scale} />
            <node name="withoutNode" y={80} width={130} height={130} opacity={90}>
              <Sprite frame="ui:icon-meditation" />
            </node>
            <Panel ground={rank === 1 ? 'framed' : 'row'} anchorY={1} width={216} height={lowest + rise} />
            <Text name="lbRankDesc" y={line(26)} size={size.small} color={light} width={196} height={30} />
            <Text
              name="userName"
              y={line(60)}
              size={rank === 1 ? size.large : size.body}
              bold
              width={196}
              height={38}
            />
            <node name="holder" active={false}>
              <node scale={scale}>{above()}</node>
              <PowerMark x={-70} y={line(104)} />
              <Text name="lbDesc" y={line(104)} size={size.small} color={ink.gold} width={196} height={52} />
              <node y={line(154)}>{below?.()}</node>
            </node>
            <node x={-84} y={22} width={56} height={56}>
              <Sprite frame={`ui:rank-${rank}`} />
            </node>
            <node name="touch" y={80} width={200} height={320} />
          </node>
        );
      })}
    </node>
  );
}

const Champion = () => (
  <node>
    <PlayerFigure scale={0.295} />
    <TitleBadge x={20} y={26} scale={0.8} />
  </node>
);

/** The three leading players. */
export const PlayerPodium = ({ likes = false, ...place }: Place & { likes?: boolean }) => (
  <Podium above={Champion} below={likes ? () => <LikeButton beside /> : undefined} {...place}>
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
  <node>
    <node name="icon" y={120} width={170} height={170}>
      <Sprite />
    </node>
    <Text name="serverName" x={8} y={20} size={24} outline={2} outlineColor={ink.rim} width={124} height={30} />
  </node>
);

/** The three leading sects. */
export const SectPodium = (place: Place) => (
  <Podium above={Crest} {...place}>
    <PfTop3Rank3 />
  </Podium>
);
