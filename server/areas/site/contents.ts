/*
 * Serves the public site from contents/site.json: menu, contents, questions and two switches, plus
 * the pictures as a raw stream. Most texts don't leave as such but as dictionary keys made from
 * the row's ID, while searching still works on the stored texts. The operations return objects;
 * the picture page writes its response itself, which is why it is exported separately in pages.
 */
import type { ApiCevabi, SonucCevabi } from '../../../src/app/core/api/records.ts';
import type {
  IcerikCevabi,
  IcerikKaydi,
  SiteMenusu,
  SoruGrubu,
} from '../../../src/app/core/api/records-site.ts';
import { either, flag, id, nothing, number, record, text } from '../../body.ts';
import { forAnyone, type Operations, type Page, type Pages } from '../../operation.ts';
import { picture, pictureOf, type Pictured } from '../../world/pictures.ts';
import { rowsWith } from '../../world/search.ts';
import { read } from '../../world/world.ts';

/**
 * A content as the file holds it. IcerikTurID sorts the contents into kinds, Url is the slug by
 * which one is found, and the fields for its picture come from Pictured.
 */
interface Row extends Pictured {
  ID: number;
  IcerikTurID: number;
  Baslik: string;
  Detay: string;
  IlkKayitTarihi: string;
  Url: string;
}
/**
 * Questions, their groups and the contents use the same pattern for their keys. Two of them with
 * the same ID would therefore get the same text.
 */
interface Question {
  ID: number;
  Baslik: string;
  Detay: string;
}
interface Site {
  icerikler: Row[];
  sorular: { ID: number; Baslik: string; items: Question[] }[];
  menu: { ID: number; Baslik: string; Url: string }[];
}

/**
 * Read at each call instead of once at the start, so the handlers keep no copy of their own.
 */
const site = () => read<Site>('contents/site.json');
const switches = () =>
  read<{ anahtarlar: { dilMenusu: boolean; eRandevu: boolean } }>('contents/parameters.json')
    .anahtarlar;

/** Texts go out as keys of the dictionary, so that they follow the visitor's language. */
const key = (row: { ID: number }, field: string) => `yonetimportali_icerik_${row.ID}_${field}`;

/**
 * Row 41 goes out with the title yonetimportali_icerik_41_Baslik. An empty Detay stays empty,
 * because a key would make the page look for a text that isn't there.
 */
const content = (row: Row): IcerikKaydi => ({
  ID: row.ID,
  Baslik: key(row, 'Baslik'),
  Detay: row.Detay && key(row, 'Detay'),
  IlkKayitTarihi: row.IlkKayitTarihi,
  Url: row.Url,
  ...pictureOf(row),
});

/**
 * Used for finding by slug and by ID. A miss is an answer with success false and without a text,
 * not an error.
 */
const one = (row: Row | undefined): SonucCevabi<IcerikKaydi> =>
  row ? { success: true, result: content(row) } : { success: false };

/** /yonetim/api: the public site, as the administration keeps it. */
export const operations: Operations = {
  '/yonetim/api/MenuGetir': forAnyone(nothing, (): SonucCevabi<SiteMenusu[]> => ({
    success: true,
    result: site().menu.map(({ ID, Url }) => ({
      ID,
      Baslik: `yonetimportali_menu_${ID}_Baslik`,
      Url,
    })),
  })),

  '/yonetim/api/IcerikGetir': forAnyone(
    { IcerikTurID: id, Offset: number, Limit: number, Search: text, Aktif: flag, Pinned: flag },
    ({ IcerikTurID, Offset, Limit, Search, Aktif }): IcerikCevabi => {
      // Only active contents are on offer: a request with Aktif false gets an empty list and a
      // total of 0.
      const shown = site().icerikler.filter((row) => Aktif && row.IcerikTurID === IcerikTurID);
      // The search has to come before content, which replaces the title and the detail by keys.
      const found = rowsWith(shown, Search, (row) => [`${row.Baslik} ${row.Detay}`]);
      // total counts all hits, not only those in the window, so that the page can offer the rest.
      // Offset 1 and Limit 2 cut out slice(1, 3); a Limit of 0 means no end, so everything from
      // Offset on is returned.
      return {
        success: true,
        result: found.slice(Offset, Limit ? Offset + Limit : undefined).map(content),
        total: found.length,
      };
    },
  ),

  '/yonetim/api/IcerikGetirBySlug': forAnyone({ Slug: text }, ({ Slug }) =>
    one(site().icerikler.find((row) => row.Url === Slug && Slug !== '')),
  ),

  '/yonetim/api/IcerikGetirById': forAnyone(either(id, record({ ID: id })), (given) => {
    // The body may be the bare number or an object with ID; both lead to the same search.
    const ID = typeof given === 'number' ? given : given.ID;
    return one(site().icerikler.find((row) => row.ID === ID));
  }),

  '/yonetim/api/IcerikGetirSoru': forAnyone(nothing, (): SonucCevabi<SoruGrubu[]> => ({
    success: true,
    result: site().sorular.map((group) => ({
      ID: group.ID,
      Baslik: key(group, 'Baslik'),
      items: group.items.map((question) => ({
        ID: question.ID,
        Baslik: key(question, 'Baslik'),
        Detay: key(question, 'Detay'),
      })),
    })),
  })),

  '/yonetim/api/getLangMenuIsActive': forAnyone({ location: text }, (): ApiCevabi<boolean> => ({
    success: true,
    data: switches().dilMenusu,
  })),

  '/yonetim/api/getERandevuIsActive': forAnyone({ location: text }, (): ApiCevabi<boolean> => ({
    success: true,
    data: switches().eRandevu,
  })),
};

/** Pictures that pages load by themselves. */
const imageStream: Page = (_, response, { url }) => {
  const fileName = url.searchParams.get('fileName') ?? '';
  const bytes = picture(fileName);
  // A missing or unknown name ends here. Without the return the code below would write a second
  // head to a finished response.
  if (!bytes) {
    response.writeHead(404).end();
    return;
  }
  // The type is told by the ending alone: everything that isn't .svg goes out as PNG, so another
  // format in the folder needs a case of its own here.
  response.writeHead(200, {
    // A drawing that is opened as a page must not run scripts with the application's rights.
    'content-security-policy': 'sandbox',
    'content-type': fileName.endsWith('.svg') ? 'image/svg+xml' : 'image/png',
  });
  response.end(bytes);
};

export const pages: Pages = { '/yonetim/api/GetImageStream': imageStream };
