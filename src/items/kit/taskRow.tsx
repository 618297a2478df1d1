import { EReceiveStatus } from '@/core/constants/gameCodes';
import { convertNum } from '@/core/text/shortNumber';
import { Component } from '@/engine/component';
import { Sprite } from '@/engine/draw/sprite';
import { clamp } from '@/engine/math';
import { ref } from '@/engine/prefab/element';
import { Label } from '@/engine/text/label';
import { ProgressBar } from '@/engine/widgets/progressBar';
import { Bar, ClaimButton, ClaimButtonView, ink, Rich, setBarLook, size, type Claim, type Place } from '@/ui/kit';
import { GoodsRow, GoodsRowView, type GoodsList } from './goodsRow';

export interface Task extends Claim {
  /** Rich text. */
  text: string;
  rewards: GoodsList;
  /** Without a `total` there is no progress bar. */
  cur?: number;
  total?: number;
}

/** Drops the decimals of a count such as "4523.12万", which would be wider than the bar. */
const shortCount = (count: number) => convertNum(count).replace(/(\d{3})\.\d+/, '$1');

export class TaskRowView extends Component {
  text!: Label;
  goods!: GoodsRowView;
  bar!: ProgressBar;
  count!: Label;
  claim!: ClaimButtonView;
  /** Whether the count stops at the target: "10/10" in place of "12/10". */
  capped = true;

  show(task: Task): void {
    const { text, rewards, status, cur = 0, total } = task;
    const received = status === EReceiveStatus.RECEIVED;
    this.getComponent(Sprite)!.frame = status === EReceiveStatus.FINISHED ? 'ui:plate-lit' : 'ui:plate';
    this.text.text = text;
    this.text.node.opacity = received ? 140 : 255;
    this.goods.show(rewards, { received });
    this.claim.show(task);
    this.bar.node.active = !!total && !received;
    if (!total) return;
    this.bar.progress = clamp(cur / total, 0, 1);
    setBarLook(this.bar, cur < total ? 'gold' : 'jade');
    this.count.text = `${shortCount(this.capped ? Math.min(cur, total) : cur)}/${convertNum(total)}`;
  }
}

interface TaskRowProps extends Place {
  capped?: boolean;
  /** These texts are passed on to `ClaimButton`. */
  goTid?: string;
  claimTid?: string;
}

/** A task with its rewards, progress and button: the cell of a task list, filled by `TaskRowView.show`. */
export const TaskRow = ({ capped, goTid, claimTid, width = 672, ...place }: TaskRowProps) => (
  <node name="task" width={width} height={172} {...place}>
    <Sprite frame="ui:plate" />
    <TaskRowView
      text={ref('./text', Label)}
      goods={ref('./goods', GoodsRowView)}
      bar={ref('./bar', ProgressBar)}
      count={ref('./bar/txt', Label)}
      claim={ref('./claim', ClaimButtonView)}
      capped={capped}
    />
    <Rich name="text" align="left" size={size.body} color={ink.text} left={24} top={4} width={width - 48} height={52} />
    <GoodsRow left={22} right={190} bottom={12} />
    <Bar text="" width={156} right={16} bottom={80} />
    <ClaimButton goTid={goTid} claimTid={claimTid} right={24} bottom={17} />
  </node>
);
