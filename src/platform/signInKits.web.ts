/*
 * Stands in for the providers' sign-in with a dialog of the app's own. Each function made by kit
 * fetches a list of people through askIdentity, lets choose show it, and turns the choice into an
 * outcome: undefined, an account without a credential, an error, or a person with a credential.
 * Only a chosen or typed person leads to the second askIdentity call, which brings the token.
 */
import { askIdentity } from "./browser/askIdentity";
import { buttonClass, element, openDialog } from "./browser/dialog";
import type { IdentityCredential } from "./identity";
import type { SignInKits } from "./signInKits";

interface Person {
  name: string;
  email: string;
}

/**
 * People are objects and the other outcomes are strings, so once kit has dealt with the strings,
 * TypeScript knows that a Person is left.
 */
type Choice = Person | "cancel" | "no tokens" | "fail";

const fieldClass = "w-full rounded-lg border border-border bg-input px-3 py-2";

function field(label: string, type: string) {
  const input = element("input", fieldClass);
  // With required set, the browser holds back the form's submit event while a field is empty or
  // the e-mail is malformed.
  Object.assign(input, { type, placeholder: label, ariaLabel: label, required: true });
  return input;
}

/** Stands in for a provider's page, with every way that a sign-in can go. */
const choose = (title: string, people: Person[]) =>
  new Promise<Choice>((resolve) => {
    // Uses close, which is assigned only at the end. That works because take runs from the
    // dialog's events, after openDialog has returned.
    const take = (choice: Choice) => {
      close();
      resolve(choice);
    };
    const list = element("div", "-mx-3 mt-3 flex flex-col");
    for (const person of people) {
      const button = element("button", `${buttonClass} py-1.5 text-left`, person.name);
      button.append(element("div", "font-normal text-muted-foreground text-sm", person.email));
      button.addEventListener("click", () => take(person));
      list.append(button);
    }

    const form = element("form", "mt-3 flex flex-col gap-2");
    const [name, email] = [field("Name", "text"), field("E-mail", "email")];
    form.append(name, email, element("button", `${buttonClass} bg-muted`, "Continue"));
    form.addEventListener("submit", (event) => {
      // The browser would otherwise send the form and load the page anew, losing the pending
      // sign-in.
      event.preventDefault();
      take({ name: name.value, email: email.value });
    });

    const row = element("div", "-mx-3 mt-2 flex justify-between text-muted-foreground text-sm");
    for (const [text, choice] of [
      ["Cancel", "cancel"],
      ["No tokens", "no tokens"],
      ["Fail", "fail"],
    ] as const) {
      const button = element("button", buttonClass, text);
      button.addEventListener("click", () => take(choice));
      row.append(button);
    }
    const close = openDialog("dialog", title, () => take("cancel"), list, form, row);
  });

const kit =
  (provider: "google" | "facebook" | "apple", title: string): SignInKits["facebook"] =>
  async () => {
    const choice = await choose(title, await askIdentity<Person[]>("people"));
    if (choice === "cancel") return undefined;
    // An empty account differs from undefined: the person did sign in, but the provider gave no
    // tokens.
    if (choice === "no tokens") return {};
    if (choice === "fail") throw new Error("The provider is out of order");

    const { token } = await askIdentity<{ token: string }>("provider", { provider, ...choice });
    // Builds the three shapes and picks the provider's own: Google has both tokens, Facebook an
    // access token only, Apple an ID token with a nonce.
    const credential: IdentityCredential = {
      google: { provider: "google", idToken: token, accessToken: token } as const,
      facebook: { provider: "facebook", accessToken: token } as const,
      apple: { provider: "apple", idToken: token, nonce: "" } as const,
    }[provider];
    // The first word is the given name and the rest the family name: "A B C" gives "A" and "B C",
    // and a single word leaves the family name empty.
    const [givenName, ...others] = choice.name.split(" ");
    return { ...choice, credential, givenName, familyName: others.join(" ") };
  };

export const signInKits: SignInKits = {
  google: kit("google", "Sign in with Google"),
  facebook: kit("facebook", "Sign in with Facebook"),
  apple: kit("apple", "Sign in with Apple"),
  isAppleAvailable: async () => true,
};
