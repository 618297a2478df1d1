import { gutil_char, sprintf_g, sprintfRich } from '@/game';
import { serverNameOf } from '@/ranks/rankTexts';
import { type Settlement, WarOutcomeLayer } from './warOutcomeLayer';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyZMWarFailure: void;
  }
}

export class LyZMWarFailure extends WarOutcomeLayer {
  protected override describe({ round = 0, ext = [] }: Settlement): string {
    const [sid, name = ''] = ext;
    if (!sid) return sprintf_g('LYZMWARFAILURE_1', round);
    // English has no word after the number, only a space.
    const server = `${serverNameOf(Number(sid))} ${sid}${gutil_char('sameless_136')}`.trimEnd();
    return sprintfRich(gutil_char('LYZMWARFAILURE_0'), round, server, name);
  }
}
