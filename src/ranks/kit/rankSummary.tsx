import { convertNum, gutil_char } from '@/game';
import { Component, fill } from '@/ui';
import { Heading, ink, Panel, type Place, size, Sprite, Text } from '@/ui/kit';
import { userMgr } from '@/player/userMgr';
import type { RankBlock } from '@/social/ranking/rankData';

const PLACES = [0, 1, 2];

export interface RankSummaryInfo extends Pick<RankBlock, 'ranking' | 'myRankData'> {
  title?: string;
  /** Frames that replace the backgrounds of the panel and of the own line. */
  spr?: string;
  selfBg?: string;
}

export class PfRankLayer extends Component {
  setValue({ title = '', ranking = [], myRankData, spr, selfBg }: RankSummaryInfo): void {
    for (const index of PLACES) {
      const { userInfo, score = 0 } = ranking[index] ?? {};
      fill(this, {
        [`name${index}`]: userInfo?.name ?? gutil_char('LYSJRANKINGMAIN_2'),
        [`jifen${index}`]: convertNum(score),
      });
    }
    const { rank = 0, score = 0 } = myRankData ?? {};
    fill(this, {
      title,
      ownRank: rank > 0 ? rank : gutil_char('LYZMDC_15'),
      nameOwn: userMgr.name,
      jifenOwn: convertNum(score),
      ...(spr && { '.': { frame: spr } }),
      ...(selfBg && { own: { frame: selfBg } }),
    });
  }
}

const Line = ({ id, y }: { id: number | string; y?: number }) => (
  <node y={y}>
    <Text name={`name${id}`} x={-84} align="left" size={size.small} width={150} height={32} />
    <Text name={`jifen${id}`} x={176} align="right" size={size.small} color={ink.gold} width={104} height={32} />
  </node>
);

/** The three leaders and the player's own place, without a list. Fill it with `PfRankLayer.setValue`. */
export const RankSummary = (place: Place) => (
  <Panel ground="soft" name="pfRankLayer" width={380} height={270} {...place}>
    <PfRankLayer />
    <Heading name="title" top={6} width={360} />
    {PLACES.map((index) => (
      <node x={-140} y={52 - 42 * index} width={38} height={38}>
        <Sprite frame={`ui:rank-${index + 1}`} />
      </node>
    ))}
    {PLACES.map((index) => (
      <Line id={index} y={52 - 42 * index} />
    ))}
    <Panel ground="rowOn" name="own" bottom={10} width={368} height={56}>
      <Text name="ownRank" x={-136} size={size.note} color={ink.gold} width={92} height={52} />
      <Line id="Own" />
    </Panel>
  </Panel>
);
