import { expect, it, vi } from 'vitest';
import { alert, enter, isOpen, layer, open, takeTips, wait } from '#play';
import { gui } from '@/game';
import { UIBase } from '@/ui';
import { openCardSpendConfirmation } from '@/ui/frame/helpers/cardSpend';
import { SMUPSTARSPENDCAP } from '../cardTypes';
import { CardFilter } from '../spend/cardFilter';
import { onCardsPicked } from './cardPickerLayer';

const list = ['spare-5301', 'third-5301', 'spare-2301', 'spare-1401'];

/** An open screen that records the answers to its own pickers. */
async function listener(name: 'lyBag' | 'lySMMain') {
  await open(name);
  const opener = gui.getLayer(name)!.getComponent(UIBase)!;
  const answers: string[][] = [];
  onCardsPicked(opener, (pick) => answers.push(pick.list));
  return { opener, answers };
}

it('answers only its opener, within the limit, and drops the edits when it is closed', async () => {
  await enter('rich');
  const other = await listener('lyBag');
  const { opener, answers } = await listener('lySMMain');
  const question = { opener, list, hasSelectList: ['spare-5301'], conditionNum: 2, strict: true };

  let picker = await open('lyCardSelectSpend2', question);
  await picker.tap('pfItem', 1);
  await picker.tap('btnClose');
  expect([question.hasSelectList, answers]).toEqual([['spare-5301'], []]);

  picker = await open('lyCardSelectSpend2', question);
  await picker.tap('pfItem', 3);
  await picker.tap('pfItem', 1);
  await picker.tap('pfItem', 2);
  expect(takeTips()).toEqual(['You cannot choose the same card twice', 'You cannot choose any more']);
  await picker.tap('btnSure');
  expect([answers, other.answers]).toEqual([[['spare-5301', 'spare-2301']], []]);
});

it('keeps to one kind of card until nothing is picked', async () => {
  await enter('rich');
  const cb = vi.fn();
  const picker = await open('lyCardSelectSpend4', { list, hasSelectList: list.slice(0, 2), conditionNum: 2, cb });
  for (const cell of [0, 2]) await picker.tap('pfItem', cell);
  expect(takeTips()).toEqual(['Choose copies of the same card']);
  for (const cell of [1, 2]) await picker.tap('pfItem', cell);
  await picker.tap('btnSure');
  expect(cb).toHaveBeenCalledWith(['spare-2301']);
});

it('never offers a protected card as material', async () => {
  await enter('rich', {
    arrange({ data }) {
      data.cards.find(({ uniqueId }) => uniqueId === 'spare-7201')!.isLock = true;
    },
  });
  const filter = new CardFilter();
  const { rcList, rcList2 } = filter.getCardsInFilter({ id: 7201, spend: [SMUPSTARSPENDCAP.SELF, 1, 0] });
  expect([rcList.map(({ uniqueId }) => uniqueId), rcList2.length]).toEqual([['third-7201'], 3]);
  const picker = await open('lyCardSelectSpend', { opener: {}, list: rcList2, conditionNum: 1 });
  expect(picker.parts('pfItem')).toHaveLength(1);

  const twice = {
    id: 5301,
    spend: Array.from({ length: 2 }, (): [number, number, number] => [SMUPSTARSPENDCAP.SELF, 1, 2]),
  };
  expect(filter.compoundCard2({ ...twice, spend: [...twice.spend, ...twice.spend] }).canCompound).toBe(false);
  expect(filter.compoundCard(twice).rcList).toEqual([['spare-5301'], ['third-5301']]);
});

it('offers only a part of a huge stack of universal cards, because each is a cell of its own', async () => {
  await enter('rich', {
    arrange({ data }) {
      for (const item of data.bag.tdCard!) if (item) item.num = 100_000;
    },
  });
  const { rcList } = new CardFilter().getCardsInFilter({ id: 7201, spend: [SMUPSTARSPENDCAP.ANY, 1, 5] });
  expect(rcList.length).toBeGreaterThan(50);
  expect(rcList.length).toBeLessThan(1000);
});

it('asks again before a valuable card goes, and can be muted for the day', async () => {
  await enter('rich');
  const cb = vi.fn();
  const spend = { cards: ['52004', 'spare-7201'], txt: 'Fuse?', noTipKey: 'fuse', cb };
  await open('lyCardSpendConfirmation', spend);
  await layer('lyCardSpendConfirmation').tap('selectBG');
  await layer('lyCardSpendConfirmation').tap('btnSure');
  expect(cb).not.toHaveBeenCalled();
  await alert.confirm();
  openCardSpendConfirmation(spend);
  await wait(0.5);
  expect([cb.mock.calls.length, isOpen('lyCardSpendConfirmation')]).toEqual([2, false]);
});
