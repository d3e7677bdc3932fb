/*
 * Shows people their own profile and lets them change parts of it. A change is written straight
 * into the user object of the account, and the answer is built from that same object by toProfile,
 * as when reading.
 */
import { z } from "zod";

import { type Account, fullName, phoneFields } from "../Accounts";
import { fail, read, say } from "../answers";
import { feature } from "../Backend";

const optional = z.string().optional();

/** What people tell of themselves. */
export default feature({
  start(backend) {
    const { accounts, api, pictures } = backend;
    // The empty whatsapp and telegram stand before the user's fields, so saved values replace
    // them. The password itself is not sent, just whether there is one.
    const toProfile = ({ user, password }: Account) => ({
      register_date: new Date(String(user.register_date_raw)).toLocaleDateString("en-GB", {
        dateStyle: "long",
      }),
      whatsapp: "",
      telegram: "",
      ...user,
      phoneCode: user.country_code,
      required_old_password: !!password,
    });

    api.get("/customer/me/profile", (c) => c.json({ data: toProfile(backend.account(c)) }));

    api.post("/customer/me/profile", async (c) => {
      const account = backend.account(c);
      // These three are taken out because they are converted before they are saved; the rest is
      // copied as it comes.
      const { avatar, phone_number, country_code, ...fields } = await read(c, {
        avatar: optional,
        first_name: optional,
        last_name: optional,
        email: optional,
        phone_number: optional,
        country_code: optional,
        whatsapp: optional,
        telegram: optional,
        job: optional,
        gender: optional,
        country_id: z.union([z.string(), z.number()]).optional(),
        birth_date: optional,
      });
      const { user } = account;
      // The address may be free or the person's own. It is refused when the lookup finds a
      // different account.
      if (fields.email && ![undefined, account].includes(accounts.withEmail(fields.email)))
        fail(422, {
          en: "Another account has this e-mail address.",
          km: "អ៊ីមែលនេះមានគណនីផ្សេងប្រើហើយ។",
        });
      // Fields that were not sent must not overwrite what is saved. An empty string is kept, so a
      // field can be cleared.
      const known = Object.entries(fields).filter(([, value]) => value !== undefined);
      Object.assign(user, Object.fromEntries(known));
      // Derived from the names, so it has to follow the copying above.
      user.fullname = fullName(user);
      if (avatar) user.image = pictures.keepData(avatar);
      // A country code without a number changes nothing, and a number without a code keeps the
      // present one.
      if (phone_number)
        Object.assign(user, phoneFields(country_code ?? user.country_code, phone_number));
      return c.json({
        data: toProfile(account),
        message: say(c, { en: "Your profile is up to date.", km: "ព័ត៌មានរបស់អ្នកបានកែប្រែរួច។" }),
      });
    });
  },
});
