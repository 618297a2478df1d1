import { TAP_BAR } from '@/ui/controls/tabs/frame';
import {
  BlockInput,
  ChosenBackdrop,
  Countdown,
  CountdownView,
  full,
  Motes,
  Panel,
  ref,
  Sprite,
  TITLE_BAR,
} from '@/ui/kit';
import { LyShenKaChallenge } from './lyShenKaChallenge';

export default (
  <node name="lyShenKaChallenge" {...full}>
    <LyShenKaChallenge
      scroll
      content={ref('content')}
      bg={ref('scene', Sprite)}
      lock={ref('lock')}
      timeDesc={ref('timeDesc', CountdownView)}
      tapInfos={[
        {
          layerName: 'pfLevelChallenge',
          tid: 'LYSHENKACHALLENGE_PATH',
          btnSpf: ['ui:icon-dragon-spiral'],
          redKey: 'lyShenKaChallenge_pfLevelChallenge',
        },
        {
          layerName: 'pfShenKaShiLian',
          tid: 'LYSHENKACHALLENGE_TRIAL',
          btnSpf: ['ui:icon-crossed-swords'],
          redKey: 'lyShenKaChallenge_pfShenKaShiLian',
        },
        {
          layerName: 'pfXinYuanZhaoHuan',
          tid: 'LYSHENKACHALLENGE_WISH',
          btnSpf: ['ui:icon-fire-shrine'],
          redKey: 'lyShenKaChallenge_pfXinYuanZhaoHuan',
        },
        { layerName: 'pfShenKaTryOut', tid: 'LYSHENKACHALLENGE_LOAN', btnSpf: ['ui:icon-card-joker'] },
        {
          layerName: 'pfShenKaDailyGift',
          tid: 'LYSHENKACHALLENGE_GIFT',
          btnSpf: ['ui:icon-present'],
          redKey: 'lyShenKaChallenge_pfShenKaDailyGift',
        },
        {
          layerName: 'pfShenKaShop',
          tid: 'LYSHENKACHALLENGE_SHOP',
          btnSpf: ['ui:icon-shop'],
          redKey: 'lyShenKaChallenge_pfShenKaShop',
        },
      ]}
    />
    <ChosenBackdrop>
      <Motes color="#e8f2ff" direction={-90} reach={420} />
    </ChosenBackdrop>
    <node name="content" top={TITLE_BAR} bottom={TAP_BAR} left={0} right={0} safe />
    <Panel name="timeRow" ground="row" top={TITLE_BAR + 8} right={20} width={250} height={44} safe>
      <Countdown name="timeDesc" />
    </Panel>
    <node name="lock" {...full} active={false}>
      <BlockInput />
    </node>
  </node>
);
