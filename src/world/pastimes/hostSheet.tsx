import { EXlsName, gxls } from '@/game';
import { CostLine } from '@/items/kit';
import { fill, part, type UIBase } from '@/ui';
import { Enter, full, ink, Note, type PrefabChildren, Rich, size } from '@/ui/kit';
import { Sheet } from '../panels/sheet';
import { Speaker, SpeakerView } from '../panels/speaker';
import { npcText } from '../worldRules';

/** The person who offers a pastime, above a sheet with their words, the price and the screen's own buttons. */
export const HostSheet = ({ height, children }: { height: number; children?: PrefabChildren }) => (
  <node {...full}>
    <Speaker y={90} figureScale={0.56} />
    <Sheet y={120 - height / 2} height={height} title="lbName">
      <Enter />
      <node y={height / 2 - 200}>
        <Rich name="lbDesc" size={size.body} color={ink.dark} width={576} height={130} />
      </node>
      <CostLine onPaper y={height / 2 - 296} />
      {children}
    </Sheet>
    <node name="anywhere" {...full} active={false}>
      <Note tid="LYDTMAIN_6" y={76 - height} />
    </node>
  </node>
);

export function showHost(layer: UIBase, npcId: number): void {
  fill(layer, { lbName: npcText(npcId) });
  part(layer, 'speaker', SpeakerView).show(gxls.getter.getByIdAndName(EXlsName.CARD_NPC, npcId)?.cardSprite);
}
