/*
 * Supplies the picture addresses and the two element templates that the component on this node
 * registers. The position of an entry in its array decides its key, so reordering an array changes
 * which picture a key finds.
 */
import { BigCard, Sprite } from '@/ui/kit';
import { PfCardPulicAsset } from './pfCardPulicAsset';

const QUALITIES = [1, 2, 3, 4, 5, 6, 7];
/**
 * The first entry, yin, gets key 1 and the last, sheng, key 7, so this order has to match the
 * numbers of CAMPTYPE.
 */
const camps = ['yin', 'yang', 'feng', 'huo', 'shui', 'di', 'sheng'].map((camp) => `ui:camp-${camp}`);
const careers = ['kongzhi', 'shuchu', 'fangyu', 'fuzhu'].map((career) => `ui:career-${career}`);
const tags = ['ui:icon-peaks.jade', 'ui:icon-fluffy-cloud.azure', 'ui:icon-crown.gold', 'ui:icon-lotus-flower.violet'];

export default (
  <node name="pfCardPulicAsset">
    <PfCardPulicAsset
      campIconList={camps}
      campIconList2={camps}
      startIconList={[0, 1, 2, 3, 5].map((tier) => `ui:star-${tier}`)}
      bgIconList={QUALITIES.map((quality) => `halfCards:bg_${quality}`)}
      bgIconList2={QUALITIES.map((quality) => `littleCards:bg_${quality}`)}
      tagIconList={tags}
      littleTagIconList={tags}
      bigTagIconList={tags}
      careerIconList={careers}
      careerIconList2={careers}
      careerNameList={careers}
      kuangList={QUALITIES.map((quality) => `ui:card-frame-${quality}`)}
      pfSMCardStar={
        <node name="star" width={20} height={20}>
          <Sprite />
        </node>
      }
      pfCard={<BigCard />}
    />
  </node>
);
