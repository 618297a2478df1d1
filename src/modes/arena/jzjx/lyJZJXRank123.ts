import { fill, type Node, part, UIBase, UIType } from '@/ui';
import { EFormationType } from '@/cards/formation/formationTypes';
import { ERankingType } from '@/core/constants/rankings';
import { PfPlayerModelBig } from '@/player/head';
import { userMgr } from '@/player/userMgr';
import { serverNameOf } from '@/ranks/rankTexts';
import { SJRankingEvent } from '@/ranks/rankTypes';
import { sjRankingMgr } from '@/ranks/sjRankingMgr';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import type { RankRow } from '@/social/ranking/rankData';
import { JzjxDot } from './jzjxMgr';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyJZJXRank123: void;
  }
}

const type = ERankingType.JZJX;

/** The three on the highest steps, whom everybody may cheer. */
export class LyJZJXRank123 extends UIBase {
  protected override _uiType = UIType.NORMAL_BLOCK;
  private leaders: RankRow[] = [];

  override onInit(): void {
    this.on(SJRankingEvent.GIVE_LIKE_RANKING, this.showLikes);
    this.on(SJRankingEvent.GET_RANKING, ({ body, data }) => {
      const block = data.data?.find((each) => each.type === type);
      if (!block || body.start || !body.stop) return;
      this.leaders = block.ranking ?? [];
      this.showPlaces();
    });
    for (const place of this.places) place.active = false;
    sjRankingMgr.getRankingData([type], 0, 3);
  }

  private get places(): readonly Node[] {
    return part(this, 'places').children;
  }

  private showPlaces(): void {
    this.places.forEach((place, index) => {
      const userInfo = this.leaders[index]?.userInfo;
      place.active = !!userInfo;
      if (!userInfo) return;
      fill(place, {
        touch: () => userMgr.requestOtherUser(userInfo.uid, EFormationType.PVP),
        userName: userInfo.name,
        serverName: serverNameOf(userInfo.sid),
      });
      const figure = part(place, 'pfPlayerModelBig', PfPlayerModelBig);
      figure.init(userInfo);
      figure.fadeIn();
      redPointMgr.setRedPointNode(JzjxDot.LIKES, part(place, 'btnLike'));
    });
    this.showLikes();
  }

  private showLikes(): void {
    const grey = !sjRankingMgr.hasLikesLeft(type);
    this.places.forEach((place, index) => {
      const uid = this.leaders[index]?.userInfo?.uid;
      if (uid) fill(place, { btnLike: { grey, click: () => sjRankingMgr.like(type, uid) } });
    });
  }
}
