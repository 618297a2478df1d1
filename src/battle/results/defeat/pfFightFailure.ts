import { EXlsName, getTxt, gui, gxls, showRewardsByLY } from '@/game';
import { type ETileListView, fill, type TileNode } from '@/ui';
import { userMgr } from '@/player/userMgr';
import { uiLink } from '@/shell/links/uiLink';
import { fightMgr } from '../../flow/fightMgr';
import { ResultPanel } from '../resultPanel';
import { adviceFor, type AdviceRow } from './advice';

const iconSpfs = [
  'ui:icon-upgrade',
  'ui:icon-lantern-flame',
  'ui:icon-meditation',
  'ui:icon-round-star',
  'ui:icon-anvil',
  'ui:icon-relic-blade',
  'ui:icon-scroll-unfurled',
];

/** Tells a defeated player how to grow stronger, and offers a retry where the battle type allows one. */
export class PfFightFailure extends ResultPanel {
  sv!: ETileListView<AdviceRow>;

  override showBtns(close: () => void): void {
    const { fightType, subFightType = 0 } = this._result;
    const show = !!gxls.getter.getByIdAndName(EXlsName.FIGHT_TYPE_PARA, fightType)?.reFight;
    fill(this, { btnClose: close, btnContinue: { show, click: () => fightMgr.reFight(fightType, subFightType) } });
  }

  override _showPanel(): void {
    this.sv.setRows(adviceFor(userMgr.lv), drawAdvice);
    showRewardsByLY(this.rewards);
  }
}

function drawAdvice(cell: TileNode, { icon = 1, txtDesc, linkId }: AdviceRow): void {
  fill(cell, {
    icon: { frame: iconSpfs[icon - 1] ?? iconSpfs[0] },
    name: getTxt(EXlsName.TXT_DESC, txtDesc),
    txt: getTxt(EXlsName.TXT_DESC, txtDesc, 'desc'),
    btn: () => {
      gui.closeLayer('lyFightFailure');
      uiLink.goto(linkId);
    },
  });
}
