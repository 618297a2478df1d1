import { EGender } from '@/core/constants/gameCodes';
import type { MountainPullInfo, Profile } from '@/net/proto/messages';
import { PfPlayerModel, PlayerModel } from '@/player/head';
import { userMgr } from '@/player/userMgr';
import { fill, type Node, part } from '@/ui';
import { Float, ink, type Place, size, Sprite, Text } from '@/ui/kit';

/** As many squirrels fit beside each other. */
const DRAWN = 5;
const STEP = 15;

/** One side of a pull: somebody with his squirrels at the rope. */
export const SquirrelTeam = (place: Place) => (
  <node name="team" width={100} height={110} {...place}>
    <PlayerModel isShowName={false} isShowTitle={false} figureScale={0.3} />
    <node name="squirrels" y={136}>
      <Float reach={4} seconds={1.2} />
      {Array.from({ length: DRAWN }, (_, index) => (
        <node name="squirrel" x={(index - (DRAWN - 1) / 2) * STEP} width={50} height={50}>
          <Sprite />
        </node>
      ))}
    </node>
    <Text name="count" x={34} y={84} size={size.note} bold outline={2} outlineColor={ink.rim} />
    <Text name="who" y={-14} size={size.note} outline={2} outlineColor={ink.rim} width={106} height={28} />
  </node>
);

export function drawTeam(team: Node, info: Profile, side: MountainPullInfo, isRobber: boolean): void {
  const { count = 0 } = side;
  const isOwn = side.uid === userMgr.uid;
  part(team, 'pfPlayerModel', PfPlayerModel).init({ gender: info.gender ?? EGender.MALE, clothes: info.clothes });
  fill(team, {
    count: `×${count}`,
    who: { text: info.name ?? '', color: isOwn ? ink.gold : isRobber ? ink.alarm : ink.text },
  });
  const drawn = Math.min(count, DRAWN);
  part(team, 'squirrels').children.forEach((squirrel, index) => {
    squirrel.x = (index - (drawn - 1) / 2) * STEP;
    fill(squirrel, { '.': { show: index < drawn, frame: isRobber ? 'veins:squirrel-robber' : 'veins:squirrel' } });
  });
}
