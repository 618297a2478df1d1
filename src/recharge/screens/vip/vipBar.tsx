/*
 * Shows the player's VIP emblem, level and progress in one panel. The view reads level and points
 * from chongZhiMgr, looks up the thresholds in VIP_BASE, and fills the panel's nodes by name at
 * start and again on REFRESH_VIP.
 */
import { EResourceId, EXlsName, gxls, iconNameOf, sprintf_g } from '@/game';
import { fill, UIBase } from '@/ui';
import { Bar, ink, Panel, type Place, Rich, size, Sprite, Text, Title } from '@/ui/kit';
import { chongZhiMgr } from '../../chongZhiMgr';
import { ChongZhiEvent } from '../../rechargeProto';

export const vipRowOf = (level: number) => gxls.getter.getByIdAndName(EXlsName.VIP_BASE, level);

/**
 * A level without a row gets the emblem numbered 0.
 */
export const vipEmblemOf = (level: number): string => `sprite/emblem/czVip${vipRowOf(level)?.icon ?? 0}`;

class VipBarView extends UIBase {
  override start(): void {
    this.on(ChongZhiEvent.REFRESH_VIP, this.refresh);
    this.refresh();
  }

  private refresh(): void {
    const { lv = 0, jf = 0 } = chongZhiMgr.rechargeData.vip ?? {};
    // A missing row for lv + 1 marks the top level: "need" gives way to "max" and the bar is full.
    const next = vipRowOf(lv + 1);
    // With 300 points and a next threshold of 500, the need is 200 and the progress 0.6. At the
    // top level the level's own threshold stands below the points.
    const target = (next ?? vipRowOf(lv))?.vipIntegral ?? 0;
    fill(this, {
      badge: { frame: vipEmblemOf(lv) },
      level: sprintf_g('PFVIPMAIN_10', lv),
      need: { show: !!next, text: sprintf_g('LYCZMAIN_17', iconNameOf(EResourceId.XIAN_YU), target - jf, lv + 1) },
      max: !next,
      bar: { progress: next ? jf / target : 1, text: `${jf}/${target}` },
    });
  }
}

/** The player's VIP level and the progress towards the next. It keeps itself up to date. */
export const VipBar = ({ width = 672, ...place }: Place) => (
  <Panel name="vipBar" ground="soft" width={width} height={104} {...place}>
    <VipBarView />
    <node name="badge" left={10} width={84} height={84}>
      <Sprite />
    </node>
    <Title name="level" left={96} size={size.heading} width={124} height={48} />
    <Rich name="need" right={20} y={22} size={size.small} imageAtlas="items" width={width - 250} height={40} />
    <Text name="max" tid="PFVIPMAIN_MAX" right={20} y={22} color={ink.gold} width={width - 250} height={40} />
    <Bar look="gold" text="" right={20} y={-22} width={width - 250} />
  </Panel>
);
