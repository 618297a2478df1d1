import { convertNum, gnet, gui, gutil_char, gxls } from '@/game';
import { createDialog, type EditBox, fill, type Node, part, UIBase } from '@/ui';
import { EditMaxLen } from '@/core/constants/texts';
import { assign } from '@/core/data/objects';
import { levelNameOf } from '@/player/levelName';
import { EWordType } from '@/sdk/messages/sdkMsg';
import { allowText } from '@/sdk/sdk';
import { ZongMenProto } from '../sectEvents';
import { isZMHasPermission, sectLevelRow, zmIconById } from '../sectHelpers';
import type { EJmSqStatus, SectDetail } from '../sectTypes';
import { zongMenMgr } from '../zongMenMgr';
import type { MenuEntry, PopMenuView } from './popMenu';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyZMSetting: void;
  }
}

type Settings = Pick<SectDetail, 'name' | 'icon' | 'sqLv' | 'sqStatus' | 'declaration'>;

const isChanged = (value: unknown, saved: unknown) => value !== undefined && value !== saved;

/** The sect's name, crest, terms for joining and declaration. Officers edit them, everybody else reads them. */
export class LyZMSetting extends UIBase {
  content!: Node;
  editName!: EditBox;
  declaration!: EditBox;
  menu!: PopMenuView;

  /** What the player has picked; absent until then. */
  private _picked: { icon?: number; sqLv?: number; sqStatus?: EJmSqStatus } = {};
  /** What the two fields showed at first. Another officer may change the sect while this dialog is open. */
  private _texts = { name: '', declaration: '' };

  private get mayEdit(): boolean {
    return isZMHasPermission(zongMenMgr.selfZhiWeiId, 'logoChange');
  }

  override init(): void {
    createDialog({ content: this.content, host: this, tid: 'LYZMSETTING_0' });
    const { editName, declaration } = this;
    editName.node.on('editing-began', () => fill(this, { btnPencil: false }), this);
    editName.node.on('editing-ended', () => fill(this, { btnPencil: true }), this);
    fill(this, {
      btnPencil: () => editName.focus(),
      btnLogo: () => this.pickLogo(),
      btnLevel: () => this.pickLevel(),
      btnMode: () => this.pickMode(),
      btnOk: () => this.save(),
    });
    // A name that the realm has given may be longer than one that a player can choose.
    editName.maxLength = Math.max(EditMaxLen.SECT_NAME, zongMenMgr.name.length);
    editName.text = this._texts.name = zongMenMgr.name;
    declaration.text = this._texts.declaration = zongMenMgr.getData().declaration ?? '';
    declaration.placeholder = gutil_char(this.mayEdit ? 'LYZMSETTING_2' : 'LYZMSETTING_3');
    this.refresh();
  }

  private refresh(): void {
    const sect = zongMenMgr.getData();
    if (!sect.id) return;
    const { mayEdit } = this;
    const { icon, sqLv = 1, sqStatus = 0 } = { ...sect, ...this._picked };
    const places = sectLevelRow(sect.lv)?.peopleNum ?? 0;
    this.editName.editable = this.declaration.editable = mayEdit;
    fill(this, {
      logo: { frame: zmIconById(icon) },
      level: levelNameOf(sqLv || 1),
      mode: gutil_char<string[]>('LYZMMINGTIE_3')[sqStatus],
      members: `${sect.memberNum ?? 0}/${places}`,
      power: convertNum(sect.ce ?? 0),
      btnPencil: mayEdit,
      btnLevel: mayEdit,
      btnMode: mayEdit,
      btnOk: mayEdit,
      noRight: !mayEdit,
    });
  }

  private pickLogo(): void {
    if (!this.mayEdit) return;
    const cb = ({ icon }: { icon: number }) => this.pick({ icon });
    gui.openLayer('lyZMCreate', { type: 1, data: { cb, title: gutil_char('LYZMCREATE_8') } });
  }

  private pickLevel(): void {
    const [levels] = gxls.getter.getJmConfig().applyLv;
    const current = this._picked.sqLv ?? zongMenMgr.getData().sqLv ?? 0;
    const entries = levels.map((sqLv) => ({
      text: levelNameOf(sqLv || 1),
      isPicked: sqLv === current,
      run: () => this.pick({ sqLv }),
    }));
    this.openMenu('btnLevel', entries);
  }

  private pickMode(): void {
    const current = this._picked.sqStatus ?? zongMenMgr.getData().sqStatus ?? 0;
    const entries = gutil_char<string[]>('LYZMMINGTIE_3').map((text, sqStatus) => ({
      text,
      isPicked: sqStatus === current,
      run: () => this.pick({ sqStatus }),
    }));
    this.openMenu('btnMode', entries);
  }

  private openMenu(button: string, entries: readonly MenuEntry[]): void {
    const turnArrow = (way: number) => (part(this, `${button}/icon`).scaleY = way);
    const { x, y } = part(this, button).worldPosition;
    turnArrow(-1);
    this.menu.show(entries, { x: x - 120, y: y - 30 }, 0, () => turnArrow(1));
  }

  private pick(choice: LyZMSetting['_picked']): void {
    assign(this._picked, choice);
    this.refresh();
  }

  private save(): void {
    const sect = zongMenMgr.getData();
    if (!sect.id) return;
    const typed = (text: string, before: string) => (text === before ? undefined : text);
    const wanted: Settings = {
      name: typed(this.editName.text.trim(), this._texts.name) || undefined,
      ...this._picked,
      declaration: typed(this.declaration.text, this._texts.declaration),
    };
    const saved: Settings = { declaration: '', ...sect };
    const changes = Object.fromEntries(
      Object.entries(wanted).filter(([key, value]) => isChanged(value, saved[key as keyof Settings])),
    ) as Settings;
    if (changes.declaration === gutil_char('LYZMSETTING_2')) delete changes.declaration;
    gui.closeLayer(this);
    if (!Object.keys(changes).length) return;
    allowText(EWordType.UNION, changes.name ?? '', () =>
      allowText(EWordType.UNION, changes.declaration ?? '', () => gnet.send(ZongMenProto.UPDATE, changes)),
    );
  }
}
