import {
  EMgr,
  EXlsName,
  getTxt,
  gmgr,
  gnet,
  gui,
  gutil_char,
  gxls,
  hasEnoughSpends,
  iconNameOf,
  sprintf_g,
} from '@/game';
import { rowsOf } from '@/config/lookups/tableRows';
import { sensitiveWordsCheck } from '@/config/lookups/sensitiveWords';
import type { CostLineView } from '@/items/kit';
import { EWordType } from '@/sdk/messages/sdkMsg';
import { allowText } from '@/sdk/sdk';
import { pointMgr } from '@/shell/points/pointMgr';
import { uiLink } from '@/shell/links/uiLink';
import { createDialog, type EditBox, type ETileListView, fill, ink, type Node, type TileNode, UIBase } from '@/ui';
import { ZongMenEvent, ZongMenProto } from '../sectEvents';
import { zmIconById } from '../sectHelpers';
import type { SectLogoRow } from '../sectRows';
import { zongMenMgr } from '../zongMenMgr';
import { enterSect } from './joining';

/** What the page is opened for: founding a sect, or only choosing a crest. */
enum EMode {
  CREATE = 0,
  OTHER = 1,
}

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyZMCreate: { type?: EMode; data?: { cb?(choice: { icon: number }): void; title?: string } } | void;
  }
}

const LEAST_VIP = 3;

const isUnlocked = ({ point = 0, para = 0 }: SectLogoRow) => pointMgr.check(point, para);

/** Founds a sect with a name and a crest. The settings use it to choose another crest. */
export class LyZMCreate extends UIBase {
  content!: Node;
  grid!: ETileListView<SectLogoRow>;
  editName!: EditBox;
  cost!: CostLineView;

  private _logo = 0;

  override onInit(): void {
    this.on(ZongMenEvent.CREATE, () => {
      gui.tidTip('LYZMCREATE_5');
      enterSect();
    });
  }

  override init({
    type = EMode.CREATE,
    data = {},
  }: { type?: EMode; data?: { cb?(choice: { icon: number }): void } } = {}): void {
    const isFounding = type === EMode.CREATE;
    createDialog({ host: this, content: this.content, tid: isFounding ? 'LYZMCREATE_0' : 'LYZMCREATE_8' });
    const { createSpend, createVipLevel = LEAST_VIP } = gxls.getter.getJmConfig();
    const logos = rowsOf(EXlsName.JIE_MENG_LOGO);
    this._logo = (isFounding ? undefined : logos.find(({ id }) => id === zongMenMgr.icon)?.id) ?? logos[0]!.id;
    this.editName.placeholder = gutil_char('LYZMCREATE_4');
    this.cost.show(createSpend);
    const item = gxls.getter.getByIdAndName(EXlsName.GLOBAL_ITEM, createSpend[0]?.[0]);
    const { vipLv } = gmgr.get(EMgr.CHONG_ZHI);
    fill(this, {
      editName: isFounding,
      price: isFounding,
      vip: isFounding && createVipLevel > 0,
      vipText: {
        text: sprintf_g('LYZMCREATE_11', createVipLevel),
        color: vipLv >= createVipLevel ? ink.darkGood : ink.darkBad,
      },
      btnVip: () => uiLink.goto('lyCZMain:4'),
      costName: sprintf_g('LYZMCREATE_2', getTxt(EXlsName.TXT_ITEM, item?.txtItem)),
      btnOk: {
        tid: isFounding ? 'LYZMCREATE_1' : 'OK',
        click: () => {
          if (isFounding) return this.found();
          data.cb?.({ icon: this._logo });
          gui.closeLayer(this);
        },
      },
    });
    this.showLogos(logos);
  }

  private showLogos(logos = rowsOf(EXlsName.JIE_MENG_LOGO)): void {
    fill(this, { preview: { frame: zmIconById(this._logo) } });
    this.grid.setRows(logos, this.drawLogo, { keepPos: true });
  }

  private drawLogo(cell: TileNode, row: SectLogoRow): void {
    const isOpen = isUnlocked(row);
    fill(cell, {
      select: row.id === this._logo,
      logo: { frame: zmIconById(row.id), color: isOpen ? '#ffffff' : '#999898' },
      lock: { show: !isOpen, text: sprintf_g('LYZMCREATE_9', row.para) },
      '.': () => {
        if (!isOpen) return gui.tidTip('LYZMCREATE_3');
        this._logo = row.id;
        this.showLogos();
      },
    });
  }

  private found(): void {
    const { createSpend, createVipLevel = LEAST_VIP } = gxls.getter.getJmConfig();
    if (gmgr.get(EMgr.CHONG_ZHI).vipLv < createVipLevel) return gui.tidTip('LYZMCREATE_10', createVipLevel);
    if (!hasEnoughSpends(createSpend)) return;
    const name = this.editName.text.trim();
    if (!name) return gui.tidTip('LYZMCREATE_4');
    if (!sensitiveWordsCheck(name)) return;
    const [id, num] = createSpend[0] ?? [0, 0];
    gui.confirm(sprintf_g('LYZMCREATE_6', `'${iconNameOf(id)}'`, num), () =>
      allowText(EWordType.UNION, name, () => {
        if (this.isWaiting) return;
        // If only the answer was lost, the sect exists.
        const askWhatIs = () => gnet.query(ZongMenProto.GET_INFO, {});
        this.waitFor(gnet.request(ZongMenProto.CREATE, { name, icon: this._logo }), undefined, askWhatIs);
      }),
    );
  }
}
