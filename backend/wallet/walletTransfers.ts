/*
 * Moves money between two wallets, with one set of checks for both routes. readTransfer finds
 * sender, receiver and amount or refuses the request; the check route uses it to show who would
 * get the money and changes nothing. The transfer route runs it again, compares the password, and
 * then writes a movement in either wallet.
 */
import type { Context } from "hono";
import { z } from "zod";

import { fullNumber } from "../Accounts";
import { fail, number, read, say, secret, text } from "../answers";
import { feature } from "../Backend";
import { balanceOf, payFromWallet, payIntoWallet } from "./wallet";

const asked = { amount: number, phone: text, country_code: text };

/** Sends money from one person's wallet to another's. */
export default feature({
  start(backend) {
    const { accounts, api } = backend;

    async function readTransfer(c: Context) {
      const sender = backend.account(c);
      const { amount, phone, country_code } = await read(c, asked);
      const receiver =
        accounts.withPhone(fullNumber(country_code, phone)) ??
        fail(422, {
          en: "Nobody on Zorvik has this phone number.",
          km: "គ្មានអ្នកប្រើ Zorvik ដែលមានលេខទូរស័ព្ទនេះទេ។",
        });
      // Compares the objects themselves, so both lookups have to give the same object for one
      // account.
      if (receiver === sender)
        fail(422, { en: "This is your own number.", km: "នេះជាលេខរបស់អ្នកផ្ទាល់។" });
      if (amount < 1)
        fail(422, { en: "The least you can send is $1.", km: "អ្នកអាចផ្ញើចាប់ពី $1 ឡើងទៅ។" });
      if (amount > balanceOf(backend, sender))
        fail(422, {
          en: "Your wallet doesn't hold enough.",
          km: "កាបូបលុយរបស់អ្នកមិនមានប្រាក់គ្រប់គ្រាន់ទេ។",
        });
      return { sender, receiver, amount };
    }

    api.post("/wallet/transfer/check", async (c) => {
      const { receiver } = await readTransfer(c);
      const { image, phone_display } = receiver.user;
      return c.json({
        data: {
          receiver_name: receiver.user.fullname,
          receiver_image: image,
          phone_display,
        },
      });
    });

    api.post("/wallet/transfer", async (c) => {
      const { sender, receiver, amount } = await readTransfer(c);
      // These fields are read apart from the others, so the check route can be called without a
      // password.
      const { password, description } = await read(c, {
        password: secret,
        description: z.string().max(200).default(""),
      });
      if (password !== sender.password)
        fail(422, { en: "The password is wrong.", km: "ពាក្យសម្ងាត់មិនត្រឹមត្រូវទេ។" });
      // "rice" becomes ": rice"; an empty description stays empty and adds nothing to the texts
      // below.
      const note = description && `: ${description}`;
      const [from, to] = [sender.user.fullname, receiver.user.fullname];
      const about = { kind: "transfer" } as const;
      // Taking comes before giving: if payFromWallet refuses, the receiver gets nothing. It looks
      // at the balance once more, which may have changed since readTransfer while the body was
      // read.
      payFromWallet(
        backend,
        sender,
        amount,
        { en: `To ${to}${note}`, km: `ទៅ ${to}${note}` },
        about,
      );
      const received = { en: `From ${from}${note}`, km: `ពី ${from}${note}` };
      payIntoWallet(backend, receiver, amount, received, about);
      return c.json({
        message: say(c, {
          en: `You have sent $${amount.toFixed(2)} to ${to}.`,
          km: `អ្នកបានផ្ញើ $${amount.toFixed(2)} ទៅ ${to}។`,
        }),
      });
    });
  },
});
