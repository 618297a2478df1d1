import { BtnFormation } from '@/cards/formation/pfBtnFormation';
import {
  IconButton,
  ink,
  Layout,
  LittleCard,
  Note,
  Panel,
  ref,
  Rich,
  size,
  Sprite,
  Text,
  TextButton,
  Title,
} from '@/ui/kit';
import { FOOT, HEAD, LyYuKuangDetail, TEAM } from './lyYuKuangDetail';
import { VeinHead } from './vein';

export default (
  <node name="lyYuKuangDetail">
    <LyYuKuangDetail content={ref('content')} />
    <node name="content" width={600} height={HEAD + TEAM + FOOT}>
      <VeinHead top={0} />
      <Text name="holder" x={-90} top={103} align="left" bold color={ink.dark} width={370} height={32} />
      <Rich name="energy" x={284} top={16} align="right" size={size.small} color={ink.dark} width={190} />
      <node name="teams">
        <Panel name="team" ground="inset" width={584} height={TEAM - 12}>
          <Title
            name="teamName"
            x={-272}
            y={56}
            align="left"
            size={size.body}
            color={ink.darkTitle}
            width={290}
            height={38}
          />
          <node name="power" x={150} y={56}>
            <node width={26} height={26}>
              <Sprite frame="ui:icon-crossed-swords" color={ink.darkTitle} />
            </node>
            <Text name="ce" x={22} align="left" size={size.small} bold color={ink.darkTitle} width={110} height={34} />
          </node>
          <node name="cards" y={-22} height={92}>
            <Layout spacingX={6} />
            {[0, 1, 2, 3, 4, 5].map(() => (
              <LittleCard name="card" scale={0.8} active={false} />
            ))}
          </node>
          <Note name="nobody" tid="LYYUKUANGDETAIL_3" y={-22} color={ink.darkFaint} width={500} height={40} />
        </Panel>
      </node>
      <IconButton onPaper name="btnRewards" icon="ui:icon-present" tid="sameless_39" x={-238} bottom={36} />
      <BtnFormation onPaper x={-130} bottom={36} />
      <TextButton name="btnFight" tid="LYYUKUANGDETAIL_9" x={130} bottom={24} width={260} height={76} />
    </node>
  </node>
);
