import { EMgr, gmgr, eventDispatcher, EXlsName, gd, gui, gxls } from '@/game';
import { isAlive, type Node } from '@/ui';
import { EFightTypeExt } from '@/battle/sim/kinds/fightTypes';
import { input } from '@/engine/input/input';
import type { TouchKind } from '@/engine/input/touch';
import { Button } from '@/engine/widgets/button';
import { uiLink } from '@/shell/links/uiLink';
import { GuideCloseMask, GuideEvent, GuidingFightKey } from '../guideTypes';
import { gParser } from '../script/guideParser';
import type { GuideCommandName, GuideTask } from '../script/guideTask';
import type { LyGuide } from './lyGuide';

type Command = (guide: LyGuide, task: GuideTask, done: () => void) => void;

/** The pause in seconds between taps when a developer lets a guide play itself. */
const PLAYING_PAUSE = 1;

/** The handlers for each kind of guide line. Each calls back when its line is done. */
export const gCommand: Readonly<Record<GuideCommandName, Command>> = {
  text(guide, task, done) {
    guide.showText(task, () => {
      if (!gParser.getlyName(task)) return done();
      guide.asynNextCB = done;
      if (!uiLink.goto(task.command.linkID, () => guide.linkOpened())) guide.linkOpened();
    });
  },

  selector(guide, task, done) {
    const row = gxls.getter.getByIdAndName(EXlsName.TXT_PLOT, task.command.txtPlotID);
    if (row) guide.showSelector(row, done);
    else done();
  },

  finger(guide, task, done) {
    guide.targetNode = null;
    guide.asynNextCB = null;
    const { buttonID } = task.command;
    const isCloseID = buttonID === GuideCloseMask;
    guide.guideFindNode(buttonID, (node) => {
      if (!isAlive(node)) return done();
      guide.fingerToNode(node, undefined, isCloseID);
      guide.targetNode = node;
      guide.fingerShowTxt(task);
      const tap = () => {
        if (gParser.getlyName(task)) guide.asynNextCB = done;
        if (isCloseID) gui.closeLayer(-1);
        else if (isAlive(guide.targetNode)) press(guide.targetNode, buttonID);
        else done();
      };
      if (guide.playing) guide.scheduleOnce(() => (tap(), done()), PLAYING_PAUSE);
      else guide.fingerEvent(tap, done);
    });
  },

  fight(guide, task, done) {
    guide.setFightingUI(done);
    gd.val(GuidingFightKey, task.id);
    if (task.command.ext === EFightTypeExt.FIRST_FIGHT) gmgr.get(EMgr.FIGHT)?.fight(EFightTypeExt.FIRST_FIGHT);
  },

  guidePos(guide, task, done) {
    if (gParser.getlyName(task)) guide.asynNextCB = done;
    eventDispatcher.dispatchEvent(GuideEvent.guidePos, task.command.buttonID);
    if (!guide.asynNextCB) done();
  },
};

/** Simulates a tap: a button is clicked, and any other node gets the touch events it listens for. */
function press(node: Node, buttonID: number): void {
  const button = node.getComponent(Button);
  if (button) {
    button.interactable = button.pressed = true;
    input.send(node, 'touch-end');
    return;
  }
  for (const kind of ['touch-start', 'touch-end'] as const satisfies readonly TouchKind[]) {
    if (node.hears(kind) || node.hears(`capture-${kind}`)) input.send(node, kind);
  }
  console.info('[guideCommand]', 'capture for buttonID:', buttonID);
}
