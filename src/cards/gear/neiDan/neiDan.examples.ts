/*
 * Supplies example parameters for the inner pill layers, keyed by layer name. Entries that need a
 * pill are functions, so the first team is searched when an example is requested and not when the
 * module loads.
 */
import type { LayerExamples } from '@/ui/frame/base/layers';
import { ENeiDanType } from '../gearTypes';
import { teamFirst } from '../kit/teamFirst';
import { getNeiDanBasicDataByItemId } from './neiDanRules';

const isFirstPill = ({ type }: { type?: number }) => type === ENeiDanType.LEFT_TOP;
/**
 * The team must have a card with a pill at LEFT_TOP; otherwise `find` yields undefined and reading
 * `card` throws.
 */
const wearer = () => teamFirst().find(({ card }) => card.neiDan.some(isFirstPill))!.card;
/** The rich team's first pill is awakened. */
const pill = () => ({
  cardUid: wearer().uniqueId,
  ndData: wearer().neiDan.find(isFirstPill)!,
});

export default {
  lyNeiDanSelect: () => ({ cardUid: wearer().uniqueId, pos: ENeiDanType.LEFT_TOP }),
  lyNeiDanStrength: pill,
  lyNeiDanAwaken: pill,
  lyNeiDanComposeSelect: { list: [] },
  lyNeiDanAttrDetail: () => ({ nds: wearer().neiDan }),
  lyNeiDanRandomAttrRule: pill,
  lyNeiDanJueShiAttrRule: () => ({ skills: getNeiDanBasicDataByItemId(pill().ndData.id)?.wuShuangSkill ?? [] }),
} satisfies LayerExamples;
