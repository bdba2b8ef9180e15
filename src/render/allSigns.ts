import '@fontsource/zcool-kuaile/400.css';
import '@fontsource-variable/noto-sans-sc';
