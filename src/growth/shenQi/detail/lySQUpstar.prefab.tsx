import { CostButton } from '@/items/kit';
import { AttrList, Panel, Rich, Sprite } from '@/ui/kit';
import { StarStep } from '../../treasures/starStep';
import { LySQUpstar } from './lySQUpstar';

export default (
  <node name="lySQUpstar">
    <LySQUpstar />
    <node name="content" width={620} height={760}>
      {(['lSkill', 'rSkill'] as const).map((name, index) => (
        <node name={name} x={index ? 140 : -140} y={312} width={116} height={116}>
          <Sprite />
        </node>
      ))}
      <StarStep y={226} />
      <AttrList y={188} width={592} showsGain onPaper />
      <Panel ground="dialog" y={-82} width={592} height={112}>
        <Rich name="desc" width={540} height={96} size={24} />
      </Panel>
      <CostButton tid="sameless_54" cells onPaper y={-264} />
    </node>
  </node>
);
