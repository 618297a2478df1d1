import type { Kind } from './messages';

const TRAIL_LENGTH = 12;
const MOST_NOTES = 20;

interface Finding {
  line: string;
  count: number;
  /** The actions that preceded its first occurrence. */
  trail: string[];
  picture?: string;
}

/** Everything that the page and the realm have reported during a run. */
export class Journal {
  readonly findings = new Map<string, Finding>();
  /** The time of the last message from the page. */
  lastSign = Date.now();
  actions = 0;
  cuts = 0;

  private readonly trail: string[] = [];
  private readonly notes = new Set<string>();
  private readonly reached = new Set<string>();
  private readonly opened = new Set<string>();

  readonly tell = (kind: Kind, said = ''): void => {
    this.lastSign = Date.now();
    const line = said.replaceAll(/https?:\/\/[^/\s]+\//g, '').replaceAll(`${process.cwd()}/`, '');
    if (kind === 'act') this.addAction(line);
    else if (kind === 'layer') this.reached.add(line);
    else if (kind === 'jump') this.opened.add(line);
    else if (kind === 'note') this.notes.add(line.split('\n')[0]!.slice(0, 160));
    else if (kind === 'finding') this.addFinding(line.split('\n'));
  };

  private addAction(line: string): void {
    this.actions++;
    if (line.startsWith('cut')) this.cuts++;
    if (this.trail.push(line) > TRAIL_LENGTH) this.trail.shift();
  }

  /** Findings are the same when they come from the same place and differ only in their numbers. */
  private addFinding(lines: string[]): void {
    const key = `${lines[0]!.replace(/\d+/g, '#')} ${lines[1]}`;
    const known = this.findings.get(key);
    if (known) known.count++;
    else this.findings.set(key, { line: lines.slice(0, 5).join('\n').slice(0, 900), count: 1, trail: [...this.trail] });
  }

  /** Prints what was reached and found. The last line sums up the run. */
  print(layers: string[], run: string): void {
    const byTaps = layers.filter((name) => this.reached.has(name));
    const directly = layers.filter((name) => this.opened.has(name) && !this.reached.has(name));
    const missed = layers.filter((name) => !this.opened.has(name) && !this.reached.has(name));
    const list = (names: string[]) => names.join(' ') || 'none';
    console.log(`reached by taps: ${list(byTaps)}\nopened directly: ${list(directly)}\nnot reached: ${list(missed)}`);
    for (const note of [...this.notes].slice(0, MOST_NOTES)) console.log(`note: ${note}`);
    for (const { line, count, trail, picture } of this.findings.values())
      console.log(`\nFINDING (${count}x${picture ? `, ${picture}` : ''}) ${line}\n  after: ${trail.join(' > ')}`);
    console.log(
      `\n${this.findings.size} findings in ${this.actions} actions with ${this.cuts} cut connections (${run}); ` +
        `${byTaps.length + directly.length} of ${layers.length} layers, ${byTaps.length} by taps`,
    );
  }
}
