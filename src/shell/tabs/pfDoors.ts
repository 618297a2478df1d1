import { EXlsName, getTxt, gui, gutil_char, gxls } from '@/game';
import { fill, grayNodeState, ink, Label, type Node, part, UIBase } from '@/ui';
import { getPointStr } from '@/config/lookups/pointText';
import { PointEvent } from '../points/pointMgr';
import { uiLink } from '../links/uiLink';
import { redPointMgr } from '../redPoints/redPointMgr';
import { TimeTriggerEvent } from '../time/timeTriggerMgr';

/** Ways to other screens: each child is named after a layer, and tells what it is and what opens it. */
export class PfDoors extends UIBase {
  /** Red dots are those of the layers below this name. */
  dotRoot = '';

  override onInit(): void {
    this.on([PointEvent.CHANGE, TimeTriggerEvent.H_24], this.refresh);
    for (const door of this.node.children) {
      gui.onclick(door, () => uiLink.open(door.name), true);
      redPointMgr.setRedPointNode(`${this.dotRoot}_${door.name}`, door);
    }
    this.refresh();
  }

  private refresh(): void {
    this.node.children.forEach(showDoor);
  }
}

function showDoor(door: Node): void {
  const link = gxls.getter.getByIdAndName(EXlsName.GLOBAL_LAYER, door.name)?.linkId;
  const { txtDesc, point = 0, para = 0 } = gxls.getter.getByIdAndName(EXlsName.LINK_TABLE, link) ?? {};
  const isOpen = uiLink.check(door.name);
  fill(door, { txt: getTxt(EXlsName.TXT_DESC, txtDesc) });
  const note = part(door, 'note', Label);
  note.text = isOpen
    ? getTxt(EXlsName.TXT_DESC, txtDesc, 'source2') || gutil_char('DOOR_OPEN')
    : point
      ? getPointStr(point, para)
      : '';
  note.color = isOpen ? ink.faint : ink.alarm;
  fill(door, { lock: !isOpen });
  grayNodeState(door.childByName('ring'), !isOpen, true, false);
}
