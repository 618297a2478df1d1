import { EMgr, gmgr, gui, gutil_char } from '@/game';
import { type CountdownView, fill, type Node, type Sprite, TapLayer } from '@/ui';
import type { TapParams } from '@/ui/controls/tabs/tapLayerInfo';
import { MoneyListStyle } from '@/ui/frame/dialogs/layerInfo';
import { ETemplateActivity } from '@/core/constants/activities';
import { ShenKaActivityEvent, TemplateActivityEvent } from '../templateEvents';
import { godCardInfo, godCardPart } from './godCardMgr';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyShenKaChallenge: TapParams | void;
  }
}

const SHOP = 'pfShenKaShop';

/** The godcard's event: the path up the dragon, the trial, the wishes, the god on loan, the gifts and the shop. */
export class LyShenKaChallenge extends TapLayer {
  /** The background, by the element of the turn. */
  bg!: Sprite;
  /** Blocks taps while the wishes show a draw. */
  lock!: Node;
  timeDesc!: CountdownView;

  override init(params?: TapParams): void {
    // Another god may bring other pictures for the tabs.
    this.tapInfos = this.tapInfos.map((info) => {
      const { icon } = godCardPart(info.layerName) ?? {};
      return icon ? { ...info, btnSpf: [`ui:${icon}`] } : info;
    });
    super.init(params);
    this.on(ShenKaActivityEvent.LOADINGZHAOHUAN, ({ isShow }) => (this.lock.active = isShow));
    this.on([TemplateActivityEvent.BEREADY, TemplateActivityEvent.CHANGE], this.showTurn);
    this.lock.siblingIndex = this.node.children.length;
    // When the turn ends while a team is being chosen, its fight can no longer begin.
    this.autoDestroy({ destroy: () => ['lyMonsterInfo', 'lyFormationMain'].forEach((layer) => gui.closeLayer(layer)) });
    this.showTurn();
  }

  private showTurn(): void {
    this.onTapChange(this.tapGroup.tapIdx);
    this.bg.frame = `sprite/landscape/godCard${godCardPart('pfXinYuanZhaoHuan')?.bg || 1}`;
    if (gmgr.get(EMgr.TEMPLATEACTIVITY).getActivityIdByType(ETemplateActivity.SHEN_KA))
      this.timeDesc.until(godCardInfo().endTs ?? 0, {
        template: gutil_char('LYSHENKACHALLENGE_0'),
        ended: gutil_char('LYJZFYMAIN_23'),
      });
  }

  override onTapChange(index: number): void {
    const page = this.tapInfos[index]?.layerName ?? '';
    const isShop = page === SHOP;
    const { tapGroup } = this;
    fill(this, { timeRow: !isShop });
    tapGroup.activePanelTitle(!isShop);
    tapGroup.layerInfoJs.setStytle(isShop ? MoneyListStyle.col : MoneyListStyle.default);
    const { txtDesc } = godCardPart(page) ?? {};
    if (!isShop && txtDesc) tapGroup.layerInfoJs.refreshByTxtDesc(txtDesc);
  }
}
