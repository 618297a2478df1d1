import { colorStr, convertNum, EXlsName, getTxt, goodsOf, receiveStatus, sprintf } from '@/game';
import { type ETileListView, part } from '@/ui';
import { TaskRowView } from '@/items/kit';

/** A reward for reaching the damage `para`. */
export interface Goal {
  id: number;
  para: number;
  reward: number;
}

interface GoalList<Row> {
  goals: readonly Row[];
  harm: number;
  receivedIds: readonly number[];
  /** The TXT_GLOBAL_POINT row of a goal's text. */
  textOf(goal: Row): number;
  onClaim(goal: Row): void;
  onGo(goal: Row): void;
  keepPos: boolean;
}

/** Fills a list of `TaskRow`s with damage goals, the claimed ones last. */
export function showGoals<Row extends Goal>(list: ETileListView<Row>, options: GoalList<Row>): void {
  const { goals, harm, receivedIds, keepPos } = options;
  const isClaimed = ({ id }: Row) => receivedIds.includes(id);
  const textOf = (goal: Row) =>
    sprintf(
      getTxt(EXlsName.TXT_GLOBAL_POINT, options.textOf(goal), 'txtPoint'),
      colorStr(convertNum(goal.para), '#93eba3'),
    );
  list.setRows(
    goals.toSorted((a, b) => Number(isClaimed(a)) - Number(isClaimed(b)) || a.id - b.id),
    (cell, goal) =>
      part(cell, '.', TaskRowView).show({
        text: textOf(goal),
        rewards: goodsOf(goal.reward),
        cur: harm,
        total: goal.para,
        status: receiveStatus(harm, goal.para, isClaimed(goal)),
        onClaim: () => options.onClaim(goal),
        onGo: () => options.onGo(goal),
      }),
    { keepPos },
  );
}
