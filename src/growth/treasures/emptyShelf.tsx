import { Emblem, Note, Panel, size, Sprite, Title } from '@/ui/kit';

interface EmptyShelfProps {
  /** The name of an emblem, which is drawn faintly in place of the first piece. */
  art: string;
  color: string;
  tid: string;
  /** The key of the text that says where the first piece comes from. */
  hint: string;
}

/** The note of a `ShelfList` while the player owns nothing of its kind. */
export const EmptyShelf = ({ art, color, tid, hint }: EmptyShelfProps) => (
  <node name="empty" width={640} height={680} active={false}>
    <Emblem color={color} y={140}>
      <node width={240} height={240} opacity={130}>
        <Sprite frame={`sprite/emblem/${art}`} />
      </node>
    </Emblem>
    <Panel y={-200} width={640} height={210}>
      <Title tid={tid} y={48} width={590} height={56} size={size.heading} />
      <Note tid={hint} y={-32} width={580} height={90} size={size.body} />
    </Panel>
  </node>
);
