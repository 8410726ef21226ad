/** Everything that isn't a file of the page goes to the development server. */
const target = `http://127.0.0.1:${process.env['SERVER_PORT'] ?? 3000}`;
const areas =
  'api auth cbs degerlemeci disari download eimza emlakci genel harita kurum proxy resumable translate upload vatandas yonetim';

export default Object.fromEntries(areas.split(' ').map((area) => [`/${area}/`, { target }]));
