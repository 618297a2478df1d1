import { ink, Note, type Place, size, Text } from '@/ui/kit';

interface FactProps extends Place {
  /** The name of the value's label. */
  label: string;
  tid: string;
  onPaper?: boolean;
}

/** A value below its caption, as profiles list them side by side. */
export const Fact = ({ label, tid, onPaper = false, width = 190, ...place }: FactProps) => (
  <node name="fact" width={width} height={68} {...place}>
    <Note tid={tid} y={18} size={size.note} color={onPaper ? ink.darkFaint : ink.faint} width={width} height={28} />
    <Text name={label} y={-14} bold color={onPaper ? ink.dark : ink.text} width={width} height={36} />
  </node>
);
