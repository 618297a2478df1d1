import { EXlsName, getTxt, gui, gxls, qualityColorHex } from '@/game';
import { type AttrListView, createDialog, fill, type Layers, type Node, part, showRows, UIBase } from '@/ui';
import { jadeSkillLook } from '@/cards/gear/fuBao/jadeLooks';
import { setItemInfo } from '@/items/cells/setItemInfo';
import { gotoItemSource } from '@/items/cells/showItemDetail';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    /** `itemId` is what the jade costs. */
    lyFestivalActivityCustomizeSure: {
      itemId: number;
      attrList: [attribute: number, value: number][];
      skillList: { id: number }[];
      sureCb: () => unknown;
    };
  }
}

/** Shows what the ever tree is about to make, since the choice is final. */
export class LyFestivalActivityCustomizeSure extends UIBase {
  content!: Node;
  attrs!: AttrListView;

  override init({ itemId, attrList, skillList, sureCb }: Layers['lyFestivalActivityCustomizeSure']): void {
    createDialog({ content: this.content, host: this, tid: 'EVER_SURE' });
    const { quality = 1, txtItem } = gxls.getter.getByIdAndName(EXlsName.GLOBAL_ITEM, itemId) ?? {};
    setItemInfo({ item: part(this, 'cost/pfItem'), id: itemId, num: 0 });
    fill(this, {
      name: { text: getTxt(EXlsName.TXT_ITEM, txtItem), color: qualityColorHex[quality] ?? '#c6c6c6' },
      type: getTxt(EXlsName.TXT_ITEM, txtItem, 'typeName'),
      desc: getTxt(EXlsName.TXT_ITEM, txtItem, 'desc'),
      btnSource: () => gotoItemSource({ id: itemId }),
      btnSkills: () => gui.openLayer('lyFuBaoSkillYuLan', { tuJianType: 1 }),
      btnBack: () => gui.closeLayer(this),
      btnSure: () => {
        sureCb();
        gui.closeLayer(this);
      },
    });
    this.attrs.show(attrList.map(([attr, value]) => ({ attr, value })));
    const skills = skillList.filter(({ id }) => id);
    showRows(part(this, 'skills'), skills, (row, { id }) => {
      const { icon, name, desc } = jadeSkillLook(id);
      fill(row, { icon: { frame: icon }, skillName: name, skillDesc: desc });
    });
  }
}
