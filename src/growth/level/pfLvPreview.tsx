import { EXlsName, getTxt, rowsOf } from '@/game';
import { ETileListView, fill, type Node, stopTweens, tween, UIBase } from '@/ui';
import { full, IconButton, List, Mask, Panel, type Place, ref, size, Sprite, Title } from '@/ui/kit';
import { input } from '@/engine/input/input';
import type { BigLevelRow } from '@/player/playerRows';
import { userMgr } from '@/player/userMgr';

const HEIGHT = 635;
const WIDTH = 250;

/** A fold-out list of all realms that marks the player's. */
export class PfLvPreview extends UIBase {
  mask!: Node;
  sv!: ETileListView<BigLevelRow>;
  btnClose!: Node;

  override start(): void {
    this.init();
  }

  override init(): void {
    fill(this, { btnShow: () => this.unfold(true), btnFold: () => this.unfold(false) });
  }

  private unfold(isOpen: boolean): void {
    // The button that folds it comes under the finger.
    input.cover();
    this.mask.active = true;
    this.btnClose.active = isOpen;
    stopTweens(this.mask);
    tween(this.mask)
      .to(0.3, { height: isOpen ? HEIGHT : 0 })
      .set({ active: isOpen })
      .start();
    if (!isOpen) return;
    this.sv.setRows(rowsOf(EXlsName.BIG_LEVEL), (cell, { id, txtLevel }) => {
      const isOwn = id === userMgr.bigLv;
      const text = getTxt(EXlsName.TXT_LEVEL, txtLevel, 'state');
      fill(cell, { txt: { text, color: isOwn ? '#ffe29b' : '#dbdbdb' }, isShow: isOwn });
    });
  }
}

export const LvPreview = (place: Place) => (
  <node name="pfLvPreview" width={76} height={76} {...place}>
    <PfLvPreview mask={ref('./mask')} sv={ref('./mask/panel/list', ETileListView)} btnClose={ref('./btnFold')} />
    <IconButton name="btnShow" icon="ui:icon-stairs" tid="LYDZXLMAIN_16" />
    <IconButton name="btnFold" icon="ui:sign-close" active={false} />
    <node name="mask" x={38 - WIDTH / 2} y={-76} anchorY={1} width={WIDTH} height={0} active={false}>
      <Mask />
      <Panel ground="dialog" anchorY={1} width={WIDTH} height={HEIGHT}>
        <List top={22} bottom={18} left={14} right={14} gap={5}>
          <node name="realm" width={WIDTH - 28} height={54}>
            <node name="isShow" {...full}>
              <Sprite frame="ui:row-on" />
            </node>
            <Title name="txt" size={size.body} width={WIDTH - 48} height={40} />
          </node>
        </List>
      </Panel>
    </node>
  </node>
);
