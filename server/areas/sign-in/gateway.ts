/*
 * Signs people in and up on the word of the gateway. `loginredirect` gives the address to visit;
 * the gateway page stores a proof and sends its token back; `getCheckSignupToken` turns that token
 * into a session if the person has an account in that portal. If not, a citizen can use the same
 * token to load the sign-up page and to create the account. The proofs live in the server's state,
 * and signing in or up ends them.
 */
import { randomBytes } from 'node:crypto';
import type { ApiCevabi, DogrulananKisi, OturumCevabi } from '../../../src/app/core/api/records.ts';
import { text } from '../../body.ts';
import { forAnyone, refusal, type Operations } from '../../operation.ts';
import { isGoodPassword, passwords } from '../../passwords.ts';
import type { State } from '../../state.ts';
import type { Person, Portal } from '../../world/tables.ts';

export const gatewayAddress = '/disari/e-devlet';

/** The portals that one can enter through the gateway. */
export const gatewayPortals = ['Vatandas', 'Sirket', 'Kurum', 'Emlakci', 'Degerlemeci'] as const;
/**
 * Derived from the list, so the list is the one place to change when a portal is added.
 */
export type GatewayPortal = (typeof gatewayPortals)[number];

/** The phone package sends these as the origin of its page, and gets its answers through links of its own. */
const packageOrigins = ['https://localhost', 'capacitor://localhost'];

const minutes = 5;

/**
 * What a token stands for. `until` is in milliseconds, as `Date.now()` counts, and becomes
 * Infinity while a citizen fills in the sign-up page.
 */
interface Proof {
  person: Person;
  portal: Portal;
  until: number;
}

/** Tokens by which the gateway vouches for a person, for one portal. */
class Proofs {
  private readonly given = new Map<string, Proof>();

  give(person: Person, portal: Portal): string {
    // 24 random bytes make 32 characters, all of which can stand in a query without encoding.
    const token = randomBytes(24).toString('base64url');
    // 5 * 60000 gives 300000 milliseconds from now.
    this.given.set(token, { person, portal, until: Date.now() + minutes * 60_000 });
    return token;
  }

  /**
   * Reading does not use the token up, since signing up reads it several times; `end` does that.
   * The stored object itself is returned, so a caller that changes `until` extends the proof.
   */
  read(token: string, portal: string): Proof | undefined {
    const proof = this.given.get(token);
    return proof?.portal === portal && proof.until > Date.now() ? proof : undefined;
  }

  /** Whoever has signed in, or signed up, needs to be verified anew the next time. */
  end(person: Person): void {
    // Ends the person's proofs for all portals. People are compared as objects, so this must be
    // the same record that was passed to `give`. Deleting from a Map during its own loop is
    // allowed.
    for (const [token, proof] of this.given) if (proof.person === person) this.given.delete(token);
  }
}

const create = () => new Proofs();
/**
 * The gateway page and the operations must both reach the store through here, or a token given by
 * one would be unknown to the other.
 */
export const proofs = (state: State): Proofs => state.memory(create);

const unproven = refusal(
  'e-Devlet doğrulaması tamamlanmadı veya süresi doldu. e-Devlet ile yeniden giriş yapın.',
);

/** /auth: signing in and signing up through the e-government gateway. */
export const operations: Operations = {
  '/auth/loginredirect': forAnyone(
    { tcKimlikNo: text, portal: text },
    ({ portal }, { state, headers }): ApiCevabi<string> => {
      // Checked on the plain text of the request, before it becomes part of an address.
      if (!gatewayPortals.some((one) => one === portal)) {
        return refusal('Bu portala e-Devlet ile girilemiyor.');
      }
      const address = new URL(gatewayAddress, state.address);
      address.searchParams.set('portal', portal);
      // A new value for each visit. The gateway sends it back beside the token, so the application
      // can tell that it began this visit.
      address.searchParams.set('state', randomBytes(12).toString('base64url'));
      // Without an origin header this compares the word 'undefined', which is not in the list, so
      // the answer goes to the web page.
      if (packageOrigins.includes(String(headers['origin']))) {
        address.searchParams.set('donus', 'uygulama');
      }
      return { success: true, data: address.href };
    },
  ),

  '/auth/getCheckSignupToken': forAnyone(
    { signuptoken: text, portal: text },
    ({ signuptoken, portal }, { state }): OturumCevabi => {
      const proof = proofs(state).read(signuptoken, portal);
      if (!proof) return unproven;
      // The proof tells who the person is, not that there is an account, so the user is looked up
      // for this portal.
      const user = state.world.userOf(proof.person.tcKimlikNo ?? '', portal);
      if (user) {
        // Only a successful sign-in ends the proof. Without an account the token has to stay valid
        // for the sign-up that follows.
        proofs(state).end(proof.person);
        return { success: true, ...state.sessions.start(user) };
      }
      // The user needs time to fill in the sign-up page.
      if (portal === 'Vatandas') proof.until = Infinity;
      return { success: true, message: 'Kimliğiniz doğrulandı, ancak bu rolde bir hesabınız yok.' };
    },
  ),

  '/auth/checksignupredirectvatandas': forAnyone(
    { signuptoken: text, portal: text },
    ({ signuptoken, portal }, { state }): ApiCevabi<DogrulananKisi> => {
      // Leaves the proof in place, because `signupandauthenticate` needs the same token again.
      const person = proofs(state).read(signuptoken, portal)?.person;
      return person?.tcKimlikNo
        ? {
            success: true,
            data: { tcKimlikNo: person.tcKimlikNo, Adi: person.ad, Soyadi: person.soyad },
          }
        : unproven;
    },
  ),

  '/auth/signupandauthenticate': forAnyone(
    {
      Adi: text,
      Soyadi: text,
      email: text,
      phone: text,
      gsm: text,
      Sifre: text,
      tcKimlikNo: text,
      EDKToken: text,
    },
    ({ email, phone, gsm, Sifre, tcKimlikNo, EDKToken }, { state }): OturumCevabi => {
      const person = proofs(state).read(EDKToken, 'Vatandas')?.person;
      // Covers a missing or expired proof too: the number is then undefined and differs from any
      // text. A valid token for one person cannot sign up another.
      if (person?.tcKimlikNo !== tcKimlikNo) return unproven;
      // This and the checks below come before anything is changed, so a refused sign-up leaves the
      // person and the users as they were and can be tried again with the same token.
      if (state.world.userOf(tcKimlikNo, 'Vatandas')) {
        return refusal('Bu kimlik numarasıyla bir hesap zaten var. Giriş yapabilirsiniz.');
      }
      // Ten digits without the leading zero: 5000000000 passes, 05000000000 does not.
      if (!/^[1-9]\d{9}$/.test(gsm)) return refusal('Cep telefonu 10 haneli olmalıdır.');
      if (!email.includes('@')) return refusal('Geçerli bir e-posta adresi girin.');
      if (!isGoodPassword(Sifre))
        return refusal('Şifre en az 6 karakter olmalı, harf ve rakam içermelidir.');

      // The names come from the registry, whatever the request says.
      Object.assign(person, { cep: gsm, sabitTel: phone || null, eposta: email });
      const user = {
        id: state.world.newId(),
        portal: 'Vatandas' as const,
        kisiId: person.id,
        tuzelKisiId: null,
        portalPuani: null,
      };
      state.world.table('users').push(user);
      // The password is stored apart from the user row, under the user's id, so the id must exist
      // by now.
      passwords(state).change(user.id, Sifre);
      // The proof no longer has a time limit at this point, so it has to be ended here.
      proofs(state).end(person);
      return { success: true, ...state.sessions.start(user) };
    },
  ),
};
