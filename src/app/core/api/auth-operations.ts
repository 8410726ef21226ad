import { ApiService } from './api-service';
import { ApiCevabi, DogrulananKisi, OturumCevabi } from './records';

/** The form of the sign-up page, as far as it is sent. */
export interface KayitFormu {
  Adi: string;
  Soyadi: string;
  email: string;
  telefon: string;
  gsm: string;
  Sifre: string;
  tcKimlikNo: string;
}

export interface KullaniciFormu {
  kullaniciAdi: string;
  ad: string;
  soyad: string;
  email: string;
  sabitTel: string;
  gsm: string;
  tc: string;
  parola: string;
}

/** The requests that sign somebody in or up. Screens reach them through `AuthenticationService`. */
export abstract class AuthOperations extends ApiService {
  protected readonly apibase = '/auth';

  userexist(tcKimlikNo: string, sifre: string, portal: string) {
    return this.withoutSession.submit<OturumCevabi>('userexist', { tcKimlikNo, sifre, portal });
  }

  login(tcKimlikNo: string, sifre: string, portal: string) {
    return this.withoutSession.submit<OturumCevabi>('authenticate', { tcKimlikNo, sifre, portal });
  }

  resetPassword(tcKimlikNo: string) {
    return this.saving('forgottenPassword').withoutSession.submit<OturumCevabi>('reset-password', {
      tcKimlikNo,
    });
  }

  getSignupToken(
    tcKimlikNo: string,
    passwordreset: boolean,
    portal: string,
    edevletverify: boolean,
  ) {
    return this.withoutSession.submit<ApiCevabi<string>>('signupredirect', {
      tcKimlikNo,
      portal,
      passwordreset,
      edevletverify,
    });
  }

  getLoginToken(tcKimlikNo: string, portal: string) {
    return this.withoutSession.submit<ApiCevabi<string>>('loginredirect', { tcKimlikNo, portal });
  }

  getCheckSignupToken(signuptoken: string, portal: string) {
    return this.withoutSession.submit<OturumCevabi>('getCheckSignupToken', { signuptoken, portal });
  }

  getCheckSignupTokenKayit(signuptoken: string, portal: string) {
    return this.withoutSession.submit<ApiCevabi<DogrulananKisi>>('checksignupredirectvatandas', {
      signuptoken,
      portal,
    });
  }

  signupandauthenticate(form: KayitFormu, EDKToken: string) {
    const { Adi, Soyadi, email, telefon: phone, gsm, Sifre, tcKimlikNo } = form;
    return this.saving('newAccount').withoutSession.submit<OturumCevabi>('signupandauthenticate', {
      Adi,
      Soyadi,
      email,
      phone,
      gsm,
      Sifre,
      tcKimlikNo,
      EDKToken,
    });
  }

  kaydolKullaniciEkle(user: KullaniciFormu, portalID: number) {
    return this.submit<ApiCevabi>('kaydolKullaniciEkle', {
      kullaniciAdi: user.kullaniciAdi,
      adi: user.ad,
      soyadi: user.soyad,
      email: user.email,
      phone: user.sabitTel,
      gsm: user.gsm,
      tcKimlikNo: user.tc,
      sifre: user.parola,
      portalID,
    });
  }

  kaydolKullaniciRolEkle(roles: object[]) {
    return this.submit<ApiCevabi>('kaydolKullaniciRolEkle', { VeriList: JSON.stringify(roles) });
  }

  /** The session of a citizen for whom a call-centre agent acts. */
  changeToken(vekaletKullaniciTcKimlikNo: string, vekaletKullaniciPortal: string) {
    return this.submit<OturumCevabi>('changeToken', {
      vekaletKullaniciTcKimlikNo,
      vekaletKullaniciPortal,
    });
  }
}
