import type { IncomingMessage, ServerResponse } from 'node:http';
import { normalizePath, type ViteDevServer } from 'vite';
import type * as Http from '#realm/server/http';
import type * as RealmModule from '#realm/server/realm';
import type * as Systems from '#realm/server/systems';
import type * as LoadEach from '../lib/loadEach';

const MINUTE = 60_000;

/** The device's time zone. Node.js goes on with that of its start until this variable is set or deleted. */
function presentTimeZone(): string {
  if (!process.env.TZ) delete process.env.TZ;
  return Intl.DateTimeFormat().resolvedOptions().timeZone;
}

/**
 * The realm of a game server, which is replaced when its code changes. Its modules load through Vite like the client's, so
 * that both can share code.
 */
export class LiveRealm {
  private realm: RealmModule.Realm | undefined;
  private http!: typeof Http;
  /** The loaded code with which a realm starts. */
  private code!: Pick<typeof RealmModule, 'Realm'> & Pick<typeof Systems, 'systems'>;
  /** The files whose systems, accessors and so on the realm has. */
  private loadedFiles: ReadonlySet<string> = new Set();
  private zoneTimer: NodeJS.Timeout | undefined;
  /** Ends when the realm can be played on. */
  opening: Promise<void>;

  constructor(
    private readonly vite: ViteDevServer,
    private readonly options: Omit<RealmModule.RealmOptions, 'systems'>,
  ) {
    this.opening = this.open();
  }

  /** Answers a plain HTTP request. False if the realm doesn't know the address. */
  async answer(request: IncomingMessage, response: ServerResponse): Promise<boolean> {
    // A realm that is being replaced can't save any more.
    await this.opening;
    return this.http.answerHttp(this.realm!, request, response);
  }

  close(): void {
    clearInterval(this.zoneTimer);
    this.realm?.close();
  }

  /** Restarts the realm when the device has changed its time zone, because the client's days are then others, too. */
  followTimeZone(): void {
    let zone = presentTimeZone();
    this.zoneTimer = setInterval(() => {
      const earlier = zone;
      zone = presentTimeZone();
      if (zone === earlier) return;
      // Its days began in the earlier time zone, so it must not go on while the new one opens. That takes a moment, since
      // the code stays loaded.
      this.realm?.close();
      this.restart(() => this.openRealm());
    }, MINUTE).unref();
  }

  /** Restarts the realm when one of its modules changes, one restart at a time. Clients reconnect automatically. */
  followChanges(): void {
    const { vite } = this;
    let change: NodeJS.Timeout | undefined;
    vite.watcher.on('all', (_event, path) => {
      const file = normalizePath(path);
      const isPart = file.endsWith('.system.ts') || vite.environments.ssr.moduleGraph.getModulesByFile(file)?.size;
      if (!isPart) return;
      clearTimeout(change);
      change = setTimeout(() => this.restart(() => this.open()), 100);
    });
  }

  private restart(open: () => Promise<void>): void {
    this.opening = this.opening.then(open).catch(console.error);
  }

  private async open(): Promise<void> {
    const { vite, realm } = this;
    const load = <Module>(path: string) => vite.ssrLoadModule(path) as Promise<Module>;
    // Many modules fill registries as they load, and a registry refuses a second entry of one name. So a changed module
    // can't join those that are loaded: all of them load anew.
    if (realm) vite.environments.ssr.moduleGraph.invalidateAll();
    const http = await load<typeof Http>('/realm/server/http.ts');
    const { systems } = await load<typeof Systems>('/realm/server/systems.ts');
    const { Realm } = await load<typeof RealmModule>('/realm/server/realm.ts');
    const { leftOut, loaded } = await load<typeof LoadEach>('/tools/lib/loadEach.ts');
    if ([...leftOut.keys()].some((file) => this.loadedFiles.has(file)))
      return console.warn('The realm goes on with its earlier code until these files load again.');
    this.code = { Realm, systems };
    await this.openRealm();
    this.http = http;
    this.loadedFiles = loaded;
  }

  /** Opens a realm in place of the running one, whose saves it takes over. */
  private async openRealm(): Promise<void> {
    const { options, realm, code } = this;
    const startAt = realm ? undefined : options.startAt;
    this.realm = await code.Realm.open({ ...options, systems: code.systems, startAt }, realm);
  }
}
