/*
 * Lays out the page of the road's levels: lanterns along a bend, and a panel for the chosen level
 * with its score, reward, claim button and runs. The page's class matches lanterns to levels by
 * their order, so the order of PLACES is the order of the levels, and places without a level are
 * hidden.
 */
import { CostButton, GoodsRow } from '@/items/kit';
import {
  Bar,
  ClaimButton,
  Enter,
  Float,
  full,
  Heading,
  ink,
  Note,
  Panel,
  size,
  Sprite,
  TextButton,
  Title,
} from '@/ui/kit';
import { PfActivityFestivalGaoShouYunJi } from './pfActivityFestivalGaoShouYunJi';

/** The lanterns hang along a bend of the road, the first one nearest. */
const PLACES = [
  [-230, 60],
  [-70, 130],
  [100, 190],
  [250, 280],
  [90, 370],
] as const;

/**
 * Lanterns shrink by 0.07 a place, from 1 for the first to 0.72 for the fifth. The walk button
 * starts in the middle, and the page's class moves it left when the cost button appears beside it.
 */
export default (
  <node name="pfActivityFestivalGaoShouYunJi" {...full}>
    <PfActivityFestivalGaoShouYunJi />
    <node name="lanterns" y={30}>
      {PLACES.map(([x, y], index) => (
        <node name="lantern" x={x} y={y} width={150} height={188} scale={1 - index * 0.07}>
          <node name="ring" width={190} height={190} y={-4}>
            <Sprite frame="ui:ring-gold" />
          </node>
          <node name="picture" width={150} height={188}>
            <Sprite />
          </node>
          <Float reach={4} seconds={3 + index * 0.4} />
          <Title name="number" y={-112} width={60} height={44} size={size.heading} />
          <node name="lock" width={52} height={52}>
            <Sprite frame="ui:sign-lock" />
          </node>
        </node>
      ))}
    </node>
    <Panel bottom={14} width={688} height={440}>
      <Enter />
      <Heading top={16} />
      <Bar look="gold" text="" y={112} width={600} />
      <GoodsRow x={-110} y={30} width={400} />
      <ClaimButton x={220} y={30} />
      <Note name="runs" color={ink.text} y={-50} />
      <TextButton name="btnWalk" tid="ROAD_WALK" bottom={36} width={280} />
      <CostButton tid="ROAD_BUY" metal="jade" x={160} bottom={36} />
    </Panel>
  </node>
);
