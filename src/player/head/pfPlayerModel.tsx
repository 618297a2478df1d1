import { fill, type Node, part, UIBase } from '@/ui';
import { ink, type Place, type PrefabChildren, ref, size, Skeleton, Text } from '@/ui/kit';
import { DEFAULT_CLOTHES, getClothesSpineName, getShowSelfRole } from '@/config/lookups/figure';
import { resourceUrl } from '@/core/constants/assetNames';
import { EGender } from '@/core/constants/gameCodes';
import { TitleBadge } from './pfChengHaoItem';
import type { FigureLook } from './roleFigure';

const RETRY_AFTER = 1;

/** A player's small figure with name and title, which can face either way. */
export class PfPlayerModel extends UIBase {
  model!: Node;
  actor!: Skeleton;
  isShowName = true;
  isShowTitle = true;
  parm: FigureLook & { weaponScale?: number } = {};
  /** How far title and name stand to the side of the figure. */
  otherBasePosX = 23;
  dirX = 1;

  override init(look?: PfPlayerModel['parm']): void {
    const title = part(this, 'pfChengHaoItem');
    this.otherBasePosX = title.x * this.dirX;
    title.active = this.isShowTitle;
    this.reset(look ?? getShowSelfRole());
    const { weaponScale = 1 } = this.parm;
    this.actor.node.scaleX = this.actor.node.scaleY = weaponScale > 0 && weaponScale < 1 ? 1 / weaponScale : 1;
    this.showName();
  }

  override reset(look?: PfPlayerModel['parm']): void {
    if (look) this.parm = { ...look };
    this.loadFigure();
  }

  override setValue({ dirX = this.dirX, name = this.parm.name }: { dirX?: number; name?: string }): void {
    if (dirX !== this.dirX) {
      this.model.scaleX = this.dirX = dirX;
      part(this, 'pfChengHaoItem').x = part(this, 'name').x = dirX * this.otherBasePosX;
    }
    if (name === this.parm.name) return;
    this.parm.name = name;
    this.showName();
  }

  setRolePos(offset: number): void {
    this.actor.node.x += offset;
  }

  private showName(): void {
    fill(this, { name: { show: this.isShowName, text: this.parm.name } });
  }

  private loadFigure(): void {
    const look = this.parm;
    const name = getClothesSpineName(look.gender ?? EGender.MALE, look.clothes || DEFAULT_CLOTHES);
    this.load(resourceUrl.spinePlayer + name, 'skeleton', null, (_error, data) => {
      if (look !== this.parm) return;
      if (!data) return this.scheduleOnce(this.loadFigure, RETRY_AFTER);
      this.actor.data = data;
      this.actor.play('Relax', true);
    });
  }
}

interface PlayerModelProps extends Place {
  isShowName?: boolean;
  isShowTitle?: boolean;
  /** Whether the badge follows the player's own title; otherwise fill it with `PfChengHaoItem.reset`. */
  own?: boolean;
  /** Scales the figure but not the name, which stays legible. */
  figureScale?: number;
  /** Nodes that move with the figure. */
  children?: PrefabChildren;
}

/** A player's figure, about 290 units tall with its feet at the node's position. Fill it with `PfPlayerModel.init`. */
export const PlayerModel = ({
  isShowName = true,
  isShowTitle = true,
  own = true,
  figureScale = 1,
  children,
  ...place
}: PlayerModelProps) => (
  <node name="pfPlayerModel" {...place}>
    <PfPlayerModel
      model={ref('./model')}
      actor={ref('./model/ride/target/actor', Skeleton)}
      isShowName={isShowName}
      isShowTitle={isShowTitle}
    />
    <node name="model">
      <node name="ride" scale={figureScale}>
        <node name="target">
          <node name="actor">
            <Skeleton />
            {children}
          </node>
        </node>
      </node>
    </node>
    <TitleBadge own={own} x={8} y={346 * figureScale + 44} scale={0.85} />
    <Text name="name" x={8} y={346 * figureScale} size={size.small} outline={2} outlineColor={ink.rim} />
  </node>
);
