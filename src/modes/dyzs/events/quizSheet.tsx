import { EXlsName, gxls } from '@/game';
import { fill, part, PfBtn, type UIBase } from '@/ui';
import { cardNameOf } from '@/cards/cardValues';
import { FigureView } from '@/cards/kit';
import { input } from '@/engine/input/input';
import { GoodsRow } from '@/items/kit';
import { ink, Layout, type PrefabChildren, Rich, size, Text, TextButton } from '@/ui/kit';
import { HostedSheet } from './hostedSheet';

/** A quiz master's question with up to four answers, and the prizes below. */
export const QuizSheet = ({ children }: { children?: PrefabChildren }) => (
  <HostedSheet height={660}>
    <Text name="questionsNum" x={-280} y={286} color={ink.faint} />
    <Rich name="questions" y={190} width={600} height={100} size={size.large} />
    <node name="answers" y={-30}>
      <Layout type="column" spacingY={12} />
      {[1, 2, 3, 4].map((answer) => (
        <TextButton name={`answer${answer}`} metal="jade" other="gold" width={520} />
      ))}
    </node>
    {children}
    <GoodsRow name="panelReward" bottom={28} width={400} align="center" />
  </HostedSheet>
);

export function showQuizMaster(layer: UIBase, cardId: number): void {
  part(layer, 'figure', FigureView).show(cardId);
  fill(layer, { heading: cardNameOf(cardId) });
}

/** Shows the question at that index. `answer` gets the chosen place, counted from 1. */
export function showQuestion(
  layer: UIBase,
  ids: readonly number[],
  index: number,
  answer: (place: number, right?: number) => void,
): void {
  const row = gxls.getter.getByIdAndName(EXlsName.WORLD_QUESTION, ids[index]);
  // The second click of a double click must not answer the next question.
  input.cover();
  const texts = Object.entries(row ?? {}).flatMap(([field, text]) => (field.includes('button') ? String(text) : []));
  fill(layer, { questions: row?._desc ?? '', questionsNum: ids.length > 1 ? `(${index + 1}/${ids.length})` : '' });
  part(layer, 'answers').children.forEach((button, at) => {
    const text = texts[at] ?? '';
    part(button, '.', PfBtn).reset({ type: 0 });
    fill(button, { '.': { show: !!text, text, click: () => answer(at + 1, row?.result) } });
  });
}
