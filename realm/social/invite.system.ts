import { gxls } from '@/config/gxls';
import { goodsOf } from '@/config/lookups/tableRows';
import { EXlsName } from '@/config/xlsName';
import { type InviteData, InviteProto } from '@/social/invite/inviteTypes';
import { claimedIds, claimOnce, type LastingTally } from '../server/limits';
import type { Player } from '../server/player';
import type { Realm } from '../server/realm';
import { Refusal, system } from '../server/system';

declare module '../server/system' {
  interface PlayerRecord {
    inviteNum: number;
  }
  interface SharedRecords {
    /** The accounts that came by an invitation and have no character yet. */
    invitations: { account: string; inviter: string }[];
  }
}

const tally: LastingTally = { key: 'invite', per: 'ever' };
const KEPT = 1000;

const inviteOf = (player: Player): InviteData => ({
  inviteNum: player.view.inviteNum,
  task: { receivedIds: claimedIds(player, tally) },
});

/** Remembers who invited an account. It counts when the account creates its first character. */
export function noteInviter(realm: Realm, account: string, inviter: unknown): void {
  if (typeof inviter !== 'string' || !realm.character(inviter) || realm.charactersOf(account).length) return;
  if (realm.record('invitations').push({ account, inviter }) > KEPT) realm.record('invitations').shift();
}

export default system({
  start: ({ rich }) => ({ inviteNum: rich ? 3 : 0 }),
  records: () => ({ invitations: [] }),
  login: (player) => ({ external: { invite: inviteOf(player) } }),

  created({ realm, view }) {
    const invitation = realm.view('invitations').find(({ account }) => account === view.account);
    const inviter = invitation && realm.character(invitation.inviter);
    if (!inviter) return;
    const invitations = realm.record('invitations');
    invitations.splice(0, Infinity, ...invitations.filter(({ account }) => account !== view.account));
    inviter.data.inviteNum++;
    inviter.notify({ external: { invite: inviteOf(inviter) } });
  },

  routes: {
    [InviteProto.INVITE_RECEIVE_TASK](player, { ids = [] }) {
      const result = claimOnce(player, tally, ids, (id) => {
        const row = gxls.getter.getByIdAndName(EXlsName.INVITE_TASK, id);
        return row && { isEarned: player.view.inviteNum >= row.para, goods: goodsOf(row.reward) };
      });
      if (result instanceof Refusal) return result;
      player.notify({ external: { invite: inviteOf(player) } });
      return { rewards: result.reward.items };
    },
  },
});
