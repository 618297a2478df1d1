import { EXlsName, gxls } from '@/game';
import { input } from '@/engine/input/input';
import { createDialog, type ETileListView, fill, ink, type Layers, type Node, type TileNode, UIBase } from '@/ui';
import { bracketed } from '@/core/text/punctuation';
import { Atlas } from '@/core/constants/assetNames';
import { combatantName } from '../../stage/actors/combatantName';
import { fightActor } from '../../stage/actors/fightActor';
import { type BuffRecord, type CampType, FightActorEvent } from '../../stage/stageTypes';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    /** A combatant by its battle id, its card and its side. */
    lyBuffList: { id: number; cardId: number; camp: CampType };
  }
}

type Toggle = 'btnPositive' | 'btnNegative';

const rowOf = ({ id }: BuffRecord) => gxls.getter.getByIdAndName(EXlsName.BUFF_BASE, id);

/** The buffs on one combatant, grouped by icon. It follows the battle while it is open. */
export class LyBuffList extends UIBase {
  content!: Node;
  list!: ETileListView<BuffRecord[]>;
  private _buffs: BuffRecord[] = [];
  private readonly _isOn: Record<Toggle, boolean> = { btnPositive: true, btnNegative: true };

  override init(info: Layers['lyBuffList']): void {
    createDialog({ content: this.content, host: this, tid: 'LYBUFFLIST_0', rows: this.list });
    fill(this, {
      lbName: combatantName(info.id, info.cardId),
      btnPositive: () => this.toggle('btnPositive', 'btnNegative'),
      btnNegative: () => this.toggle('btnNegative', 'btnPositive'),
    });
    this.on(FightActorEvent.BUFF_CHANGE, ({ id, camp, buffs }) => {
      if (id === info.id && camp === info.camp) this.show(buffs);
    });
    this.show(fightActor.card(info)?.getBuffs() ?? []);
  }

  /** At least one of the two kinds stays listed. */
  private toggle(tapped: Toggle, other: Toggle): void {
    input.cover();
    this._isOn[tapped] = !this._isOn[tapped];
    this._isOn[other] ||= !this._isOn[tapped];
    this.show(this._buffs);
  }

  private show(buffs: BuffRecord[]): void {
    const { btnPositive, btnNegative } = this._isOn;
    const groups = new Map<string, BuffRecord[]>();
    for (const buff of buffs) {
      const level = rowOf(buff)?.clearLevel ?? 0;
      if (level === 0 || (level > 0 ? btnPositive : btnNegative))
        groups.set(buff.icon, [...(groups.get(buff.icon) ?? []), buff]);
    }
    this._buffs = buffs;
    fill(this, { 'btnPositive/box/mark': btnPositive, 'btnNegative/box/mark': btnNegative });
    this.list.setRows([...groups.values()], drawGroup, { keepPos: true });
  }
}

function drawGroup(cell: TileNode, group: BuffRecord[]): void {
  const [first] = group as [BuffRecord];
  const text = gxls.getter.getByIdAndName(EXlsName.TXT_BUFF, rowOf(first)?.txtGroupBuff);
  fill(cell, {
    icon: { frame: `${Atlas.BUFF}:${first.icon}` },
    name: `${bracketed(text?.name ?? '')} <color=${ink.darkGood}>x${group.length}</color>`,
    desc: text?._desc ?? '',
  });
}
