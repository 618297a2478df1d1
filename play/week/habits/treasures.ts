import type { RedPointName } from '@/shell/redPoints/redPointTreePlan';
import type { LayerName } from '@/ui/frame/base/layers';
import { hasDot } from '../../dots';
import { followDots } from '../dotTrail';
import type { Habit } from '../habit';
import { visit } from '../ways';

/** These screens mark with a dot whatever the player can pay for. */
const raising = (name: LayerName, button: string, wanted: string[]): Habit => ({
  isDue: () => hasDot(`lyXLMain_${name}` as RedPointName),
  play: async () => followDots(await visit('lyXLMain', name, button), wanted),
});

export const artifacts = raising('lySQMain', 'btn0', ['button']);
export const treasures = raising('lyLBMain', 'btn1', ['joinBtn']);
export const spells = raising('lyXianShuMain', 'btn2', ['btnUnlock', 'btnGo', 'btnUp']);
