/*
 * Shows two rows of reward chests, one of each look, both filled by the same function. A tap goes
 * through the chest's cb to open, which marks a finished chest as received after a short delay.
 * The statuses exist only in the chests, so nothing is stored or claimed.
 */
import { byLanguage } from '@/core/text/byLanguage';
import { EReceiveStatus } from '@/core/constants/gameCodes';
import type { Node } from '@/engine/node';
import { ChestCell, type ChestInfo } from '@/ui/controls/chests/chestCell';
import { Chest, RoundChest } from '@/ui/controls/chests/chests';
import { Bar } from '@/ui/kit/marks/bar';
import { Column, Sample, type Samples } from '../sample';

const { UNFINISHED, FINISHED, RECEIVED } = EReceiveStatus;
/**
 * One status per chest, by position. The length also sets how many chests both samples draw and
 * which one counts as the end.
 */
const states = [RECEIVED, FINISHED, FINISHED, UNFINISHED, FINISHED];

/** A screen would claim the reward first. */
function open(this: Node, info: ChestInfo): void {
  // Uses the same filter as fill, so idx counts chests only and skips the title, note and bar
  // among the children.
  const chest = this.children.filter((child) => child.getComponent(ChestCell))[info.idx!]!.getComponent(ChestCell)!;
  // Chests that are unfinished or already received ignore the tap.
  if (info.status === FINISHED) chest.scheduleOnce(() => chest.updateItem({ status: RECEIVED, end: info.end }), 0.8);
}

const fill = (node: Node) => {
  const chests = node.children.map((child) => child.getComponent(ChestCell)).filter((chest) => !!chest);
  // Values rise by 20, from 20 for the first to 100 for the fifth. Binding open to this node keeps
  // a tap within its own sample.
  chests.forEach((chest, idx) =>
    chest.init({
      idx,
      value: (idx + 1) * 20,
      status: states[idx],
      end: idx === states.length - 1,
      cb: open.bind(node),
    }),
  );
};

export default {
  name: byLanguage('宝箱', 'Chests'),
  icon: 'ui:icon-locked-chest',
  page: (
    <Column>
      <Sample title="Chest" note={byLanguage('点开发光的宝箱', 'open those that glow')} height={250} run={fill}>
        <Bar name="progress" look="gold" progress={0.66} width={610} y={-92} />
        {states.map((_state, index) => (
          <Chest x={index * 122 - 244} y={0} scale={index === states.length - 1 ? 1.1 : 1} />
        ))}
      </Sample>
      <Sample title="RoundChest" note={byLanguage('领取时亮起', 'on a ground that lights up')} height={260} run={fill}>
        {states.map((_state, index) => (
          <RoundChest x={index * 126 - 252} y={-16} />
        ))}
      </Sample>
    </Column>
  ),
} satisfies Samples;
