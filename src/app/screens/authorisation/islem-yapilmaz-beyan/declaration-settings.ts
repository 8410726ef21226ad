import { Observable } from 'rxjs';
import { AktifKullaniciModel } from '../../../core/aktif-kullanici.model';
import { ApiCevabi } from '../../../core/api/records';
import { Question } from '../../../core/messages/confirm-dialog.component';
import { nameOfCompany, readCompany } from '../../../core/session/company';
import { Translate } from '../../../core/translation/text';
import { Headings } from '../../../shared/liste/columns';
import { TasinmazHisseModel } from '../../real-estate/models/tasinmaz-hisse.model';
import { AgreementTexts } from '../after-agreement';

/** What differs between placing the no-transaction declaration and lifting it. */
export interface DeclarationSettings {
  filter_type: 'beyantesis' | 'beyanterkin';
  headings: Headings<TasinmazHisseModel>;
  /** The row's button. `heading` stands above its column, and on the button of a card. */
  action: { column: string; heading: string; title: string; icon: string };
  /** Its body is a key that takes the share's place. */
  question: Question & { body: string };
  agreement: AgreementTexts;
  save: (row: TasinmazHisseModel) => Observable<ApiCevabi>;
  saved: string;
  notSaved: string;
  printDataTableBaslik: string;
  noRecord: {
    citizenSearched: string;
    citizen: string;
    companySearched: string;
    company: string;
    /** For a company whose tax number is unknown. */
    companyName: string;
  };
}

/** Undefined leaves the list's own text, where the user is neither a citizen nor a company. */
export function getNoRecordMessage(
  { noRecord }: DeclarationSettings,
  user: AktifKullaniciModel | null,
  filterMessage: string,
  text: Translate,
): string | undefined {
  const portal = user?.Portal.toLowerCase();
  if (user && portal === 'vatandas') {
    const values = { tcKimlikNo: user.TcKimlikNo, ad: user.Ad, soyad: user.Soyad, filterMessage };
    return text(filterMessage ? noRecord.citizenSearched : noRecord.citizen, values);
  }
  if (portal !== 'sirket') return undefined;
  const company = readCompany();
  if (!company) return text(noRecord.companyName, { unvan: nameOfCompany(user) });
  const key = filterMessage ? noRecord.companySearched : noRecord.company;
  return text(key, { ...company, filterMessage });
}
