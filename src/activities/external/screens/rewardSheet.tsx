import {
  CloseButton,
  ink,
  Panel,
  type PrefabChildren,
  SignButton,
  size,
  Sprite,
  Text,
  TextButton,
  Title,
} from '@/ui/kit';
import { GoodsRow } from '@/items/kit';

interface RewardSheetProps {
  /** Keys of the title and of what it takes to have the reward. */
  title: string;
  tip: string;
  icon: string;
  /** Key of the button's text, where the screen doesn't set it. */
  button?: string;
  children?: PrefabChildren;
}

/** The layout of a `RewardLayer`: an emblem, an explanation, the reward and the button. */
export const RewardSheet = ({ title, tip, icon, button, children }: RewardSheetProps) => (
  <Panel ground="dialog" name="content" width={600} height={650}>
    <node name="emblem" width={176} height={176} top={-88}>
      <Sprite frame="ui:round" />
      <node width={112} height={112}>
        <Sprite frame={icon} color={ink.gold} />
      </node>
    </node>
    <SignButton name="btnClose" sign="close" top={8} right={8}>
      <CloseButton />
    </SignButton>
    <Title name="title" tid={title} top={104} size={size.title} />
    <Text tid={tip} top={186} width={500} lineHeight={38} />
    {children}
    <Panel ground="soft" name="rewards" bottom={134} left={40} right={40} height={176}>
      <GoodsRow name="layoutRewards" width={500} cell={112} gap={16} align="center" />
    </Panel>
    <TextButton name="btn" tid={button} bottom={36} width={260} />
  </Panel>
);
