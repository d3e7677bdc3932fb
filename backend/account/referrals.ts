/*
 * Lets people invite friends and rewards them for it. A link leads to a code, the code comes in
 * with a registration, and welcomeFriend enters the new account in the host's list. When the
 * friend has ordered, rewardHost finds that entry again and pays once. The friends lists, kept per
 * host, are the state that connects these steps.
 */
import type { Account } from "../Accounts";
import { found, paged, say } from "../answers";
import { type Backend, feature } from "../Backend";
import { ByAccount } from "../ByAccount";
import { writeTo } from "../chat/inbox";
import { day } from "../Clock";
import { addPoints } from "../rewards/rewardPoints";

interface Friend {
  /**
   * The account itself and not a copy, since rewardHost finds the entry by comparing objects.
   */
  account: Account;
  joinedAt: number;
  /** The invitation has brought its points. */
  hasOrdered?: boolean;
}

/**
 * The steps below name the same 100 points in both languages, so the texts have to change along
 * with it.
 */
const reward = 100;

const steps = [
  {
    title: { en: "Send your link", km: "ផ្ញើតំណរបស់អ្នក" },
    description: { en: "To friends who don't use Zorvik yet.", km: "ទៅមិត្តភក្ដិដែលមិនទាន់ប្រើ Zorvik។" },
  },
  {
    title: { en: "They register", km: "ពួកគេចុះឈ្មោះ" },
    description: { en: "Their first delivery is free.", km: "ការដឹកជញ្ជូនលើកដំបូងរបស់ពួកគេគឺឥតគិតថ្លៃ។" },
  },
  {
    title: { en: "You get 100 points", km: "អ្នកទទួលបាន ១០០ ពិន្ទុ" },
    description: { en: "As soon as they have ordered once.", km: "នៅពេលពួកគេបានកុម្ម៉ង់ម្ដង។" },
  },
];

/** What a person invites with: the end of their link, and the code that it brings into a registration. */
export const invitationOf = ({ id }: Account) => ({ path: `from-${id}`, ref_code: `FRIEND-${id}` });

/** People who invite their friends. */
const referrals = feature({
  // The account with id 1 starts with up to 14 friends, the others with none. A friend with id 7
  // joined 63 days ago. They count as having ordered, so their later orders bring no points.
  seed: ({ accounts, clock }) => ({
    /** The newest first. */
    friends: new ByAccount<Friend[]>(({ id }) =>
      id === 1
        ? accounts.all.slice(6, 20).map((account) => ({
            account,
            joinedAt: clock.now - account.id * 9 * day,
            hasOrdered: true,
          }))
        : [],
    ),
  }),

  start(backend, { friends }) {
    const { accounts, api, clock, links, pictures, url } = backend;

    api.get("/referral/customer", (c) => {
      const { path } = invitationOf(backend.account(c));
      return c.json({
        data: {
          image: pictures.photo("🎁🎈❤️"),
          title: say(c, { en: "Bring your friends", km: "នាំមិត្តភក្ដិរបស់អ្នកមក" }),
          steps: steps.map(({ title, description }) => ({
            title: say(c, title),
            description: say(c, description),
          })),
          referal_message: "",
          deeplink: `${url}/promotion/${path}`,
        },
      });
    });

    // Needs no account, since whoever opens an invitation may not have one yet. It turns "from-7"
    // into "FRIEND-7".
    api.get("/explore/customer/promotion/:path", (c) => {
      const invitations = accounts.all.map(invitationOf);
      const invitation = invitations.find(({ path }) => path === c.req.param("path"));
      return c.json({ data: { ref_code: found(invitation, "Invitation").ref_code } });
    });

    // Friends' numbers are shown in part: 12345678 becomes "012 *** *78".
    api.get("/customer/referee", (c) =>
      paged(c, backend.own(c, friends), 10, {}, ({ account: { id, user }, joinedAt }) => ({
        id,
        image: user.image,
        fullname: user.fullname,
        phone: `0${user.phone.slice(0, 2)} *** *${user.phone.slice(-2)}`,
        register_date_raw: clock.textOf(joinedAt),
      })),
    );

    links.push(`${url}/promotion/${invitationOf(accounts.all[0]!).path}`);
  },
});

export default referrals;

/** Tells whoever has invited a new person. A code that nobody has is no reason to turn people away. */
export function welcomeFriend(backend: Backend, account: Account, code: string | null | undefined) {
  const { accounts, clock } = backend;
  // Forgives spaces and small letters, so " friend-7 " finds FRIEND-7. Without a code this is
  // undefined, which matches nobody, and the function ends quietly.
  const typed = code?.trim().toUpperCase();
  const host = accounts.all.find((one) => invitationOf(one).ref_code === typed);
  if (!host) return;
  // Goes to the front, which keeps the newest first. hasOrdered stays unset, so the points are
  // still to come.
  backend.state(referrals).friends.of(host).unshift({ account, joinedAt: clock.now });
  const { fullname } = account.user;
  writeTo(backend, host, {
    title: { en: "A friend has joined", km: "មិត្តភក្ដិម្នាក់បានចូលរួម" },
    body: {
      en: `${fullname} has registered with your invitation.`,
      km: `${fullname} បានចុះឈ្មោះតាមការអញ្ជើញរបស់អ្នក។`,
    },
  });
}

/** Gives the points for an invitation, as soon as the friend has ordered once. */
export function rewardHost(backend: Backend, account: Account) {
  const { friends } = backend.state(referrals);
  // The lists are kept by host and a friend does not know theirs, so the search goes through
  // everybody.
  for (const host of backend.accounts.all) {
    const friend = friends.of(host).find((one) => one.account === account);
    // Passes over hosts who did not invite this account, and those already paid for it. This makes
    // it harmless to call again after later orders.
    if (!friend || friend.hasOrdered) continue;
    // Marks the entry that is in the list itself, so the next call sees it.
    friend.hasOrdered = true;
    const { fullname } = account.user;
    addPoints(backend, host, reward, "invitation", {
      en: `${fullname} has joined`,
      km: `${fullname} បានចូលរួម`,
    });
  }
}
